@rem What ./play does, for the command prompt of Windows.
@dotnet publish "%~dp0src\Desktop" --configuration Release --verbosity quiet --nologo -p:PublishDir=bin\play\ && "%~dp0src\Desktop\bin\play\Quenvar.Desktop.exe"
