using System.Collections;
using System.Xml;
using System.Xml.Linq;

public sealed partial class InitGameSystem
{
    /// <summary>Checks the client's version. If it is too old for the servers, the player must update.</summary>
    public static IEnumerator VersionCheck(InitGameSystem? initGameSystem = null)
    {
        if (UpdateInfo.Parse(Device.Version) < Services.mentenansSettingService.setting.aptitudeVersion.updateInfo.versionCode)
            yield return AppUpate(initGameSystem);
    }

    /// <summary>Sends the player to the page with the newer client, and closes the game.</summary>
    public static IEnumerator AppUpate(InitGameSystem? initGameSystem = null)
    {
        if (initGameSystem.Exists())
            yield return new Until(() => initGameSystem.AllowShowDialog);
        var info = Services.mentenansSettingService.setting.aptitudeVersion.updateInfo;
        yield return CommonApiBase.MessageBoxTask(info.text);
        yield return CommonUtil.QuitTask(info.url);
    }

    /// <summary>Stores the server version for which this client was built, and the version of the actual server.</summary>
    public static IEnumerator ServerVersionCheck()
    {
        GameSystemBase.clientcompatibleServerVersion = BuiltForServer();
        GameSystemBase.serverVersion = null;
        yield return CommonApi.GetServerVersionInfo(version => GameSystemBase.serverVersion = Version.TryParse(version, out var known) ? known : null);
    }

    static Version BuiltForServer()
    {
        try
        {
            var setting = ProgramFiles.Read("data/ServerSetting") is { } file ? XDocument.Load(new MemoryStream(file)) : null;
            return Version.TryParse(setting?.Element("ServerSetting")?.Element("Version")?.Value, out var version) ? version : new(0, 0, 0, 0);
        }
        catch (XmlException)
        {
            return new(0, 0, 0, 0);
        }
    }
}
