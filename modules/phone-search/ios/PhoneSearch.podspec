Pod::Spec.new do |s|
  s.name = 'PhoneSearch'
  s.version = '1.0.0'
  s.summary = 'What the search of iOS finds of the app'
  s.homepage = 'https://docs.expo.dev/modules/overview/'
  s.license = 'UNLICENSED'
  s.author = 'Kelvo'
  s.source = { git: '' }
  s.platforms = { ios: '16.4' }
  s.swift_version = '5.9'
  s.static_framework = true
  s.source_files = '**/*.swift'
  s.frameworks = 'CoreSpotlight'

  s.dependency 'ExpoModulesCore'

  s.pod_target_xcconfig = { 'DEFINES_MODULE' => 'YES', 'SWIFT_COMPILATION_MODE' => 'wholemodule' }
end
