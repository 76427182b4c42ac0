namespace Config;

public class UISoundConfig : ConfigBase
{
    public float uiVolume;
    public bool isMuteUi;

    protected override void Fields(SettingRows rows)
    {
        rows.Flag(ref isMuteUi, "OptionSoundIsMuteUI", false);
        rows.Volume(ref uiVolume, "OptionSoundUIVol", 0.4f);
    }
}
