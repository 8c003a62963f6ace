import ExpoModulesCore
import FirebaseCore
import FirebaseMessaging

/// Firebase knows an iPhone under a token of its own, which it gives in exchange for Apple's.
public final class FirebaseTokenModule: Module {
  public func definition() -> ModuleDefinition {
    Name("FirebaseToken")

    AsyncFunction("getToken") { (appleToken: String, promise: Promise) in
      if FirebaseApp.app() == nil {
        // A build without Firebase's file gets no notifications; to go on without it would end the app.
        guard let options = FirebaseOptions.defaultOptions() else {
          promise.resolve()
          return
        }
        FirebaseApp.configure(options: options)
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
  }
}

private func bytes(ofHex text: String) -> Data {
  let digits = Array(text)
  return Data(stride(from: 0, to: digits.count - 1, by: 2).compactMap { UInt8(String(digits[$0...($0 + 1)]), radix: 16) })
}
