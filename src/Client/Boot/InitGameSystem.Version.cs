using System.Collections;

public sealed partial class InitGameSystem
{
    /// <summary>Whether a message can be read yet: not while the logo covers everything.</summary>
    public bool AllowShowDialog { get; set; }

    /// <summary>Lets nobody play with a client that is too old for the servers.</summary>
    public static IEnumerator VersionCheck(InitGameSystem? initGameSystem = null)
    {
        if (UpdateInfo.Parse(Device.Version) < Services.mentenansSettingService.setting.aptitudeVersion.updateInfo.versionCode)
            yield return AppUpate(initGameSystem);
    }

    /// <summary>Sends the player to the page with the newer client and ends the game.</summary>
    public static IEnumerator AppUpate(InitGameSystem? initGameSystem = null)
    {
        if (initGameSystem.Exists())
            yield return new Until(() => initGameSystem.AllowShowDialog);
        var info = Services.mentenansSettingService.setting.aptitudeVersion.updateInfo;
        yield return CommonApiBase.MessageBoxTask(info.text);
        yield return CommonUtil.QuitTask(info.url);
    }
}
