using System.Collections;

// Only one look is built at a time in the whole field. Until its turn comes, a character wears a plain body.
public partial class FieldPlayerController
{
    const int updateSetAvatarMax = 1;

    static int updateSetAvatarCount;

    AvatarInfo? reserveAvatarInfo, generatingAvatarInfo;

    /// <summary>Quality and look that the character will have once everything is built.</summary>
    public GraphicConfig.QualityType UsingGraphicsQuality => (generatingAvatarInfo ?? reserveAvatarInfo)?.gQuality ?? currentGraphicQuality;
    public AvatarDisplay UsingAvatarDisplay => (generatingAvatarInfo ?? reserveAvatarInfo)?.avatarDisplay ?? avatarDisplay;

    /// <summary>Number of looks that the server has sent for this character.</summary>
    public int toldLooks { get; private set; }

    /// <summary>The newest look that is still waiting or being built.</summary>
    public AvatarInfo? comingAvatarInfo => reserveAvatarInfo ?? generatingAvatarInfo;

    public void ReserveSetAvatarTask(AvatarDisplay display, byte rightCategory, byte leftCategory, GraphicConfig.QualityType quality)
    {
        toldLooks++;
        if (isTransformed)
        {
            StartTask(ChangeBehindShape(display, rightCategory, leftCategory));
            return;
        }
        if (currentGraphicQuality == GraphicConfig.QualityType.None && !isMounted)
            SetAvatar(avatargen.GetTempAvatarModel(display.sex_no), display, GraphicConfig.QualityType.Low);
        reserveAvatarInfo = new(display, rightCategory, leftCategory, quality);
    }

    /// <summary>Requests a look of which only the clothes have changed: the body of a look that is still being built is kept.</summary>
    public void OverWriteReserveAvatarTask(AvatarDisplay display, byte rightCategory, byte leftCategory, GraphicConfig.QualityType quality)
    {
        if ((generatingAvatarInfo ?? reserveAvatarInfo)?.avatarDisplay is { } body)
            display.SetBody(body);
        ReserveSetAvatarTask(display, rightCategory, leftCategory, quality);
    }

    /// <summary>
    /// Builds a new model of the same look. Looks that are still waiting, or hidden by a transformation, are built later anyway.
    /// </summary>
    public void BuildAvatarAnew()
    {
        if (!isTransformed && currentGraphicQuality != GraphicConfig.QualityType.None)
            reserveAvatarInfo = comingAvatarInfo ?? new(avatarDisplay, rightEquipWeaponType, leftEquipWeaponType, currentGraphicQuality);
    }

    public void UpdateGraphicsQuality(GraphicConfig.QualityType quality)
    {
        if (isTransformed || (comingAvatarInfo is { } coming ? coming.gQuality == quality : currentGraphicQuality == quality && !EffectManager.needChangeEffectQuality))
            return;
        reserveAvatarInfo = new(UsingAvatarDisplay, rightEquipWeaponType, leftEquipWeaponType, quality);
    }

    public void UpdateGraphicsQualityByOptionSetting()
    {
        UpdateGraphicsQuality(SceneManager.inst.graphicConfig.GetAvatarQuality(this));
        UpdatePetInfo();
    }

    /// <summary>
    /// Whether the player's own character sits at the hairdresser: until it gets up, no character in the field gets a new model.
    /// </summary>
    public static Func<bool> isSalonOpen { get; set; } = () => false;

    /// <summary>Starts to build the waiting look if it is this character's turn.</summary>
    protected void UpdateSetAvatarTask()
    {
        if (reserveAvatarInfo is null || generatingAvatarInfo is not null || updateSetAvatarCount >= updateSetAvatarMax || isSalonOpen() || !isRendering || isTransformed)
            return;
        StartTask(SetAvatarTask(reserveAvatarInfo));
        reserveAvatarInfo = null;
    }

    IEnumerator SetAvatarTask(AvatarInfo info)
    {
        generatingAvatarInfo = info;
        updateSetAvatarCount++;
        try
        {
            yield return PvController.m_inst is { } battle && battle.IsUseFixedAvatar(teamType) ? battle.LoadFixedAvatar(this)
                : AvatarUtil.SetAvatarTask(this, info.avatarDisplay, info.rightEquipWeaponCategory, info.leftEquipWeaponCategory, info.gQuality);
        }
        finally
        {
            // The counter also goes down if the character disappears meanwhile, since other characters wait for their turn.
            updateSetAvatarCount--;
            generatingAvatarInfo = null;
        }
    }
}
