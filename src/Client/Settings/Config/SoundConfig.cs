namespace Config;

public class SoundConfig : ConfigBase
{
    const string MuteKey = "OptionSoundIsMuteBGM";

    float _bgmVolume;
    bool _isMuteBgm;

    public float seVolume;
    public bool isMuteSe;

    public event Action<bool, float>? bgmDataChanged;

    public float bgmVolume
    {
        get => _bgmVolume;
        set
        {
            _bgmVolume = value;
            RaiseChanged();
        }
    }

    public bool isMuteBgm
    {
        get => _isMuteBgm;
        set
        {
            _isMuteBgm = value;
            RaiseChanged();
        }
    }

    public override void Default()
    {
        base.Default();
        RaiseChanged();
    }

    public override void Load()
    {
        LoadWhole(MuteKey);
        RaiseChanged();
    }

    public override void Replace(ConfigBase config)
    {
        base.Replace(config);
        RaiseChanged();
    }

    protected override void Fields(SettingRows rows)
    {
        rows.Flag(ref _isMuteBgm, MuteKey, false);
        rows.Flag(ref isMuteSe, "OptionSoundIsMuteSE", false);
        rows.Volume(ref _bgmVolume, "OptionSoundBGMVol", 0.5f);
        rows.Volume(ref seVolume, "OptionSoundSEVol", 0.35f);
    }

    void RaiseChanged() => bgmDataChanged?.Invoke(_isMuteBgm, _bgmVolume);
}
