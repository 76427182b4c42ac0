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

    /// <summary>Applies the edited settings to the game and saves them.</summary>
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

    /// <summary>Resets all pages to the default settings. The player still has to save them.</summary>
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

    /// <summary>Whether the quality of effects has changed. The effects then have to be loaded again for the next map.</summary>
    public bool IsEffectQualityChanged() => Live.graphicConfig.quality_Effect != graphicConfig.quality_Effect;

    public bool IsTimeStampChanged() => Live.mainUIConfig.isTimeStamp != mainUIConfig.isTimeStamp;

    /// <summary>
    /// Restores the saved sound settings, because players hear their changes at once, even those that are not saved in the end.
    /// </summary>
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
