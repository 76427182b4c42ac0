using Context = Morvik.Context.PlayerPrefsService.ApplicationConfig;

namespace Config;

public partial class GraphicConfig : ConfigBase
{
    const string PresetKey = "GraphicQualityPreset", CameraDistanceKey = "OptionGraphicCameraDistance";

    public enum PresetType { None, Low, Middle, High, Custom }
    public enum QualityType { None, Low, Middle, High }
    public enum DrawScopeType { Nobody, Own, Party, PartyAndGuild, All }
    public enum DrawNumType { None, Low, Middle, High, High2 }
    public enum DrawDistanceType { None, Short, Middle, Long }
    public enum SizeType { None, Low, Middle, High }
    public enum CameraDistanceType { None, Short, Long }

    public DrawScopeType drawScope_Effect, drawScope_DamageValue, drawScope_Pet, drawScope_SummonMob, drawScope_GuildIcon;
    public SizeType damageValueSize;
    public DrawNumType drawNum;
    public DrawDistanceType drawDistance;
    public ScreenResolution.ScreenSizeType screenSize;
    public CameraDistanceType cameraDistanceType;
    public bool dispDamageEffect, showOnlyEffectiveSkills;

    /// <summary>Whether the lowest settings were once applied automatically, because the device has little memory.</summary>
    public bool forceLowApplied;

    public override void Default()
    {
        preset = PresetType.Middle;
        base.Default();
        // Until the first character is created, the far camera is the default; afterwards it is the near one. Saves the far camera for new
        // players, so that their view does not change at that moment.
        if (Context.isFirstCharaCreate && !Preferences.Has(CameraDistanceKey))
            Preferences.Set(CameraDistanceKey, (int)cameraDistanceType);
    }

    public override void Load()
    {
        preset = (PresetType)Preferences.GetInt(PresetKey, (int)preset);
        base.Load();
        forceLowApplied = Preferences.GetInt("OptionGraphicForceLow") == 1;
    }

    public override void Save()
    {
        Preferences.Set(PresetKey, (int)preset);
        // Saves the individual qualities only with the custom preset, so that they are not lost when the player tries another preset.
        if (preset == PresetType.Custom)
            SaveQualities();
        Preferences.Set("OptionGraphicForceLow", forceLowApplied ? 1 : 0);
        base.Save();
    }

    public override void Replace(ConfigBase config)
    {
        var other = (GraphicConfig)config;
        preset = other.preset;
        if (preset == PresetType.Custom)
            other._qualities.CopyTo(_qualities, 0);
        base.Replace(config);
    }

    /// <summary>Sets all graphics to the lowest quality, without saving.</summary>
    public void SetForceLowSetting()
    {
        preset = PresetType.Low;
        screenSize = ScreenResolution.ScreenSizeType.LOW;
        dispDamageEffect = false;
        drawScope_Effect = DrawScopeType.Own;
        drawScope_DamageValue = DrawScopeType.Own;
        drawScope_Pet = DrawScopeType.Own;
        drawScope_SummonMob = DrawScopeType.Own;
        drawScope_GuildIcon = DrawScopeType.Own;
        forceLowApplied = true;
    }

    /// <summary>
    /// Hides most of the fight effects to save battery power, until <see cref="RevertBatterySafeSetting"/> is called. These settings are
    /// not saved.
    /// </summary>
    public void SetBatterySafeSetting()
    {
        drawScope_Effect = DrawScopeType.Nobody;
        drawScope_DamageValue = DrawScopeType.Nobody;
        dispDamageEffect = false;
        showOnlyEffectiveSkills = true;
    }

    public void RevertBatterySafeSetting()
    {
        Default();
        Load();
    }

    protected override void Fields(SettingRows rows)
    {
        rows.Choice(ref drawScope_Effect, "GraphicDrawScope_Effect", DrawScopeType.All);
        rows.Choice(ref drawScope_DamageValue, "GraphicDrawScope_DamageValue", DrawScopeType.Own);
        rows.Choice(ref drawScope_Pet, "GraphicDrawScope_Pet", DrawScopeType.Party);
        rows.Choice(ref drawScope_SummonMob, "GraphicDrawScope_SummonMob", DrawScopeType.All);
        rows.Choice(ref drawScope_GuildIcon, "GraphicDrawScope_GuildIcon", DrawScopeType.All);
        rows.Choice(ref drawNum, "OptionGraphicPersonNum", DrawNumType.High2);
        rows.Choice(ref drawDistance, "OptionGraphicDistance", DrawDistanceType.Long);
        rows.Choice(ref screenSize, ScreenResolution.GRA_SCREEN_SIZE_PREFS_KEY, ScreenResolution.GetDefaultScreenSizeType());
        rows.Choice(ref cameraDistanceType, CameraDistanceKey, Context.isFirstCharaCreate ? CameraDistanceType.Long : CameraDistanceType.Short);
        rows.Flag(ref dispDamageEffect, "OptionDamageEffect", true);
        rows.Flag(ref showOnlyEffectiveSkills, "OptionShowOnlyEffectiveSkills", false);
        rows.Choice(ref damageValueSize, "OptionDamageValueSize", SizeType.Middle);
    }
}
