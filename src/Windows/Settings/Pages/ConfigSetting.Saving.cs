using System.Collections;

namespace Config;

public sealed partial class ConfigSetting
{
    (ConfigBase Live, ConfigBase Copy)[] Groups =>
    [
        (Live.graphicConfig, graphicConfig),
        (Live.mainUIConfig, mainUIConfig),
        (Live.soundConfig, soundConfig),
        (Live.uiSoundConfig, uiSoundConfig),
        (Live.voiceConfig, voiceConfig),
        (Live.controlConfig, controlConfig),
        (Live.notifyConfig, notifyConfig),
        (Live.uiConfig, uiConfig),
        (Live.autoPlayConfig, autoPlayConfig),
        (Live.etcConfig, etcConfig),
    ];

    /// <summary>Lets the edited values hold in the game, and keeps them.</summary>
    public void Save()
    {
        phrases.SaveAll(fixedMessages);
        var groups = Groups;
        foreach (var (live, copy) in groups)
            live.Replace(copy);
        foreach (var (live, _) in groups)
            live.Save();
        PadInput.SaveKeyConfig();
    }

    /// <summary>Puts the standard values on the pages. The player still has to save them.</summary>
    public IEnumerator Default()
    {
        fixedMessages = FixedChatMessageList.GetDefault();
        foreach (var (_, copy) in Groups)
            copy.Default();
        yield return null;
        foreach (var page in data)
            page.ValueUpdate();
    }

    public bool IsNeedRelogin() => Live.graphicConfig.IsRequestRelogin(graphicConfig);

    public void RevertReloginSetting() => graphicConfig.RevertReloginSetting(Live.graphicConfig);

    /// <summary>Whether the effects of the next field are drawn in another quality than those that are loaded.</summary>
    public bool IsEffectQualityChanged() => Live.graphicConfig.quality_Effect != graphicConfig.quality_Effect;

    public bool IsTimeStampChanged() => Live.mainUIConfig.isTimeStamp != mainUIConfig.isTimeStamp;

    /// <summary>Ends what was heard on trial.</summary>
    public void Dispose()
    {
        if (Live.Exists())
            Live.soundConfig.Load();
        onClickDefault.Clear();
        onClickClearCache.Clear();
        onClickPadDefault.Clear();
        onClickPadEdit.Clear();
    }
}
