namespace Config;

public class VoiceConfig : ConfigBase
{
    const string MuteKey = "OptionSoundIsMuteVoice";

    public enum VoiceLimitType { ALL, PARTY, ME }
    public enum Earshot { SHORT, MIDDLE, LONG }

    public float voiceVolume;
    public bool isMuteVoice;
    public VoiceLimitType voiceLimitType;
    public Earshot earshot;

    public override void Load() => LoadWhole(MuteKey);

    protected override void Fields(SettingRows rows)
    {
        rows.Flag(ref isMuteVoice, MuteKey, GlobalResources.instance.constData.isDefaultVoicePlay == 0);
        rows.Volume(ref voiceVolume, "OptionSoundVoiceVol", 0.2f);
        rows.Choice(ref voiceLimitType, "OptionSoundVoiceLimitType", VoiceLimitType.PARTY);
        rows.Choice(ref earshot, "Earshot", Earshot.LONG);
    }
}
