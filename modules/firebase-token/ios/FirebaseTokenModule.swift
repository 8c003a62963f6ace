import ExpoModulesCore
import FirebaseCore
import FirebaseMessaging

/// Firebase knows an iPhone under a token of its own, which it gives in exchange for Apple's.
public final class FirebaseTokenModule: Module {
  public func definition() -> ModuleDefinition {
    Name("FirebaseToken")

    AsyncFunction("getToken") { (appleToken: String, promise: Promise) in
      guard startFirebase() else {
        promise.resolve()
        return
      }
      Messaging.messaging().apnsToken = bytes(ofHex: appleToken)
      Messaging.messaging().token { token, error in
        if let error {
          promise.reject(error)
        } else {
          promise.resolve(token)
        }
      }
    }
    .runOnQueue(.main)

    AsyncFunction("deleteToken") { (promise: Promise) in
      guard startFirebase() else {
        promise.resolve()
        return
      }
      Messaging.messaging().deleteToken { error in
        if let error {
          promise.reject(error)
        } else {
          promise.resolve()
        }
      }
    }
    .runOnQueue(.main)
  }
}

/// False in a build without Firebase's file, which gets no notifications; to go on without it would end the app.
private func startFirebase() -> Bool {
  if FirebaseApp.app() != nil { return true }
  guard let options = FirebaseOptions.defaultOptions() else { return false }
  FirebaseApp.configure(options: options)
  return true
}

private func bytes(ofHex text: String) -> Data {
  let digits = Array(text)
  return Data(stride(from: 0, to: digits.count - 1, by: 2).compactMap { UInt8(String(digits[$0...($0 + 1)]), radix: 16) })
}
