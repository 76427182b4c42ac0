using Morvik.Voice;
using static StringTable;
using static StringTable.TableData;

namespace Config;

public sealed partial class ConfigSetting
{
    ConfigPage GetSoundPage() => new(GetStringTable(OptionMenuUI3),
    [
        .. Channel(OptionSoundSettingUI5, () => soundConfig.isMuteBgm, isMute => soundConfig.isMuteBgm = Live.soundConfig.isMuteBgm = isMute,
            () => soundConfig.bgmVolume, volume => soundConfig.bgmVolume = Live.soundConfig.bgmVolume = volume),
        .. Channel(OptionSoundSettingUI4, () => soundConfig.isMuteSe, isMute => soundConfig.isMuteSe = isMute,
            () => soundConfig.seVolume, volume => soundConfig.seVolume = volume),
        .. Channel(OptionSoundSettingUI22, () => uiSoundConfig.isMuteUi, isMute => uiSoundConfig.isMuteUi = isMute,
            () => uiSoundConfig.uiVolume, volume => uiSoundConfig.uiVolume = volume),
        .. Channel(OptionSoundSettingUI6, () => voiceConfig.isMuteVoice, isMute => voiceConfig.isMuteVoice = isMute,
            () => voiceConfig.voiceVolume, volume => voiceConfig.voiceVolume = volume),
        .. When(!fromTitle, OwnVoice),
        Steps(OptionSoundSettingUI12, () => voiceConfig.earshot, value => voiceConfig.earshot = value, first: 0,
            Texts(OptionSoundSettingUI15, OptionSoundSettingUI14, OptionSoundSettingUI13)),
        Choice(OptionSoundSettingUI8, () => voiceConfig.voiceLimitType, value => voiceConfig.voiceLimitType = value, first: 0,
            Texts(OptionSoundSettingUI9, OptionSoundSettingUI10, OptionSoundSettingUI11)),
    ], UiWindowNameEnum.OptionSelectWindow) { iconName = "set-sound" };

    // The voice belongs to the character, not to the settings, and is saved as soon as it is chosen.
    ConfigElement_Button OwnVoice()
    {
        var row = new ConfigElement_Button(null, () => VoiceDataObject.GetVoicePackName(Live.charaUniqueConfig.voicePackId), alwaysEditFunc,
            GetStringTable(OptionSoundSettingUI16));
        row.clickAction = () => onClickVoice.Raise(row.ValueUpdate);
        return row;
    }

    static IConfigElement[] Channel(TableData heading, Func<bool> isMute, Action<bool> mute, Func<float> load, Action<float> store)
    {
        var volume = new ConfigElement_Slider(store, load, () => isMute() ? ConfigEditableType.Grayout : ConfigEditableType.Ok,
            GetStringTable(OptionSoundSettingUI24), GetStringTable(OptionSoundSettingUI25), GetStringTable(OptionSoundSettingUI26));
        var isOn = Switch(OptionSoundSettingUI23, () => !isMute(), on =>
        {
            mute(!on);
            volume.ValueUpdate();
        });
        return [Heading(heading), isOn, volume];
    }
}
