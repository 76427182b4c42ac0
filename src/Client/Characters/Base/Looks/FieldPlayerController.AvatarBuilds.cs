using System.Collections;

// Looks are built one after the other in the whole field. Until its turn comes a character wears a plain body.
public partial class FieldPlayerController
{
    const int updateSetAvatarMax = 1;

    static int updateSetAvatarCount;

    AvatarInfo? reserveAvatarInfo, generatingAvatarInfo;

    /// <summary>How the character will look when all is built.</summary>
    public GraphicConfig.QualityType UsingGraphicsQuality => (generatingAvatarInfo ?? reserveAvatarInfo)?.gQuality ?? currentGraphicQuality;
    public AvatarDisplay UsingAvatarDisplay => (generatingAvatarInfo ?? reserveAvatarInfo)?.avatarDisplay ?? avatarDisplay;

    /// <summary>Counts the looks that the server has told of.</summary>
    public int toldLooks { get; private set; }

    /// <summary>The newest look that is not there yet.</summary>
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

    /// <summary>The same after a change of clothes only: the body of a look that is being built stays.</summary>
    public void OverWriteReserveAvatarTask(AvatarDisplay display, byte rightCategory, byte leftCategory, GraphicConfig.QualityType quality)
    {
        if ((generatingAvatarInfo ?? reserveAvatarInfo)?.avatarDisplay is { } body)
            display.SetBody(body);
        ReserveSetAvatarTask(display, rightCategory, leftCategory, quality);
    }

    /// <summary>The same look gets a new model. One that is not there yet, or is hidden by another one, is built later anyway.</summary>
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

    /// <summary>Whether the own character sits at the hairdresser: until it gets up, nobody in the field gets a new model.</summary>
    public static Func<bool> isSalonOpen { get; set; } = () => false;

    /// <summary>Begins with the look that waits, if it is its turn.</summary>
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
            // Also when the character goes meanwhile: the others wait for their turn.
            updateSetAvatarCount--;
            generatingAvatarInfo = null;
        }
    }
}
