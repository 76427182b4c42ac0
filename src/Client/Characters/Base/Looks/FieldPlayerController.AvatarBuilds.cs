using System.Collections;

// Only one character model is built at a time. While waiting for theirs, characters have a plain body.
public partial class FieldPlayerController
{
    const int updateSetAvatarMax = 1;

    static int updateSetAvatarCount;

    AvatarInfo? reserveAvatarInfo, generatingAvatarInfo;

    /// <summary>Graphics quality and appearance that the character will have when its model is complete.</summary>
    public GraphicConfig.QualityType UsingGraphicsQuality => (generatingAvatarInfo ?? reserveAvatarInfo)?.gQuality ?? currentGraphicQuality;
    public AvatarDisplay UsingAvatarDisplay => (generatingAvatarInfo ?? reserveAvatarInfo)?.avatarDisplay ?? avatarDisplay;

    /// <summary>Number of appearances that the server has sent for this character.</summary>
    public int toldLooks { get; private set; }

    /// <summary>The newest appearance whose model is still being built or waiting to be built.</summary>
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

    /// <summary>
    /// Requests a new appearance in which only the clothes have changed. If an earlier model is still being built, its body is reused.
    /// </summary>
    public void OverWriteReserveAvatarTask(AvatarDisplay display, byte rightCategory, byte leftCategory, GraphicConfig.QualityType quality)
    {
        if ((generatingAvatarInfo ?? reserveAvatarInfo)?.avatarDisplay is { } body)
            display.SetBody(body);
        ReserveSetAvatarTask(display, rightCategory, leftCategory, quality);
    }

    /// <summary>
    /// Builds a new model with the newest appearance. Does nothing during a transformation, because the model is built again when that
    /// ends.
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

    /// <summary>Whether the player is at the hairdresser. Meanwhile, no character on the map gets a new model.</summary>
    public static Func<bool> isSalonOpen { get; set; } = () => false;

    /// <summary>Starts to build the waiting model if it is this character's turn.</summary>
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
            // Lets the next character's model be built even if this character disappears while its own model is being built.
            updateSetAvatarCount--;
            generatingAvatarInfo = null;
        }
    }
}
