import CoreSpotlight
import ExpoModulesCore
import UniformTypeIdentifiers

struct PhoneSearchEntry: Record {
  @Field var id: String = ""
  @Field var title: String = ""
  @Field var details: String = ""
  @Field var keywords: [String] = []

  var searchableItem: CSSearchableItem {
    let attributes = CSSearchableItemAttributeSet(contentType: .text)
    attributes.title = title
    attributes.contentDescription = details
    attributes.keywords = keywords
    return CSSearchableItem(uniqueIdentifier: id, domainIdentifier: nil, attributeSet: attributes)
  }
}

/// The entry that was pressed in the phone's search, until the app takes it. Used on the main thread only.
enum PressedEntry {
  static var id: String?
  static var onPress: (() -> Void)?
}

public final class PhoneSearchModule: Module {
  /// Who treats a patient is nobody else's business: a locked phone finds nothing of it.
  private let index = CSSearchableIndex(name: "kelvo", protectionClass: .complete)

  public func definition() -> ModuleDefinition {
    Name("PhoneSearch")
    Events("onPress")

    OnCreate {
      DispatchQueue.main.async { [weak self] in
        PressedEntry.onPress = { self?.sendEvent("onPress") }
      }
    }

    AsyncFunction("takePressed") { () -> String? in
      defer { PressedEntry.id = nil }
      return PressedEntry.id
    }
    .runOnQueue(.main)

    AsyncFunction("replaceAll") { (entries: [PhoneSearchEntry], promise: Promise) in
      let finish = { (error: Error?) in
        if let error {
          promise.reject(error)
        } else {
          promise.resolve()
        }
      }
      self.index.deleteAllSearchableItems { error in
        if error != nil || entries.isEmpty {
          finish(error)
        } else {
          self.index.indexSearchableItems(entries.map(\.searchableItem), completionHandler: finish)
        }
      }
    }
  }
}

/// iOS hands over what was pressed here, also when that starts the app.
public final class PhoneSearchAppDelegate: ExpoAppDelegateSubscriber {
  public func application(
    _ application: UIApplication,
    continue userActivity: NSUserActivity,
    restorationHandler: @escaping ([UIUserActivityRestoring]?) -> Void
  ) -> Bool {
    guard userActivity.activityType == CSSearchableItemActionType else { return false }
    PressedEntry.id = userActivity.userInfo?[CSSearchableItemActivityIdentifier] as? String
    PressedEntry.onPress?()
    return true
  }
}
