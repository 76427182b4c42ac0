namespace Config;

public class UISoundConfig : ConfigBase
{
    const string MuteKey = "OptionSoundIsMuteUI";

    public float uiVolume;
    public bool isMuteUi;

    public override void Load() => LoadWhole(MuteKey);

    protected override void Fields(SettingRows rows)
    {
        rows.Flag(ref isMuteUi, MuteKey, false);
        rows.Volume(ref uiVolume, "OptionSoundUIVol", 0.4f);
    }
}
