Pod::Spec.new do |s|
  s.name = 'FirebaseToken'
  s.version = '1.0.0'
  s.summary = 'The token under which Firebase reaches this iPhone'
  s.homepage = 'https://docs.expo.dev/modules/overview/'
  s.license = 'UNLICENSED'
  s.author = 'Kelvo'
  s.source = { git: '' }
  s.platforms = { ios: '16.4' }
  s.swift_version = '5.9'
  s.static_framework = true
  s.source_files = '**/*.swift'

  s.dependency 'ExpoModulesCore'
  # The last major version that CocoaPods gets.
  s.dependency 'FirebaseCore', '~> 12.0'
  s.dependency 'FirebaseMessaging', '~> 12.0'
  # Firebase's Swift part wants it as a module, as Expo links all that is named here.
  s.dependency 'GoogleUtilities'

  s.pod_target_xcconfig = { 'DEFINES_MODULE' => 'YES', 'SWIFT_COMPILATION_MODE' => 'wholemodule' }
end
