@rem What ./test does, for the command prompt of Windows.
@dotnet test "%~dp0Quenvar.slnx" --configuration Release --nologo %*
