namespace Config;

// Qualities in which models and pictures are loaded, according to the player's settings.
public partial class GraphicConfig
{
    public bool UseEffectLowQuality => quality_Effect != QualityType.High;
    public bool UseNpcLowQuality => quality_Npc != QualityType.High;
    public bool UseMapLowQuality => quality_Map != QualityType.High;
    public bool UseFieldObjectLowQuality => UseMapLowQuality;
    public bool UseMonsterLowQuality => quality_Monster != QualityType.High;
    public bool UsePetLowQuality => quality_Pet != QualityType.High;

    public string LowEffectSuffix => Suffix(UseEffectLowQuality);
    public string LowNpcSuffix => Suffix(UseNpcLowQuality);
    public string LowMapSuffix => Suffix(UseMapLowQuality);
    public string LowFieldObjectSuffix => Suffix(UseFieldObjectLowQuality);
    public string LowMonsterSuffix => Suffix(UseMonsterLowQuality);
    public string LowPetSuffix => Suffix(UsePetLowQuality);
    public string LowImageSuffix => quality_Image == QualityType.Middle ? "_mid" : Suffix(quality_Image != QualityType.High);

    /// <summary>Quality of a character's model.</summary>
    public QualityType GetAvatarQuality(FieldPlayerController? fpc)
    {
        if (!fpc.Exists())
            return quality_OtherPlayer;
        return fpc.playerType switch
        {
            GameConstants.PlayerType.Mob => quality_Monster,
            GameConstants.PlayerType.Npc => quality_Npc,
            GameConstants.PlayerType.Pc => quality_MyPlayer,
            _ when GameSystem.inst.Exists() && GameSystem.inst.friendDatas.IsFriend(fpc.playerNo) => quality_Friend,
            _ when fpc.isPartyMember => quality_Party,
            _ when IsOwnGuild(fpc) => quality_Guild,
            _ => quality_OtherPlayer,
        };
    }

    /// <summary>Quality of characters that are shown in windows. It is always high, because the camera is close to them.</summary>
    public QualityType GetPreviewAvatarQuality(FieldPlayerController? fpc) => QualityType.High;

    /// <summary>Quality of a pet's model; None if the pet is hidden.</summary>
    public QualityType GetPetQuality(PetController? petController) =>
        petController.Exists() && petController.ownerPlayerCtrler is { } owner && owner.Exists() ? GetPetQuality(owner) : QualityType.None;

    public QualityType GetPetQuality(FieldPlayerController fpc) =>
        drawScope_Pet == DrawScopeType.All || fpc.IsOwnPC && drawScope_Pet != DrawScopeType.Nobody || IsAlly(fpc, drawScope_Pet)
            ? quality_Pet
            : QualityType.None;

    /// <summary>
    /// Quality of the effects of a character's skills; None if the effects are hidden. In windows that preview skills, the effects are
    /// always visible.
    /// </summary>
    public QualityType GetEffectQualityType(FieldPlayerController fpc)
    {
        var isShown = fpc.IsSkillPrview || drawScope_Effect switch
        {
            DrawScopeType.Nobody => false,
            DrawScopeType.All => true,
            _ when fpc.IsOwnPC || fpc.IsNPC => true,
            _ when fpc.IsMob => fpc.summonMobInfo.isSummonMob && IsAlly(fpc.summonMobInfo.ownerFPC, drawScope_Effect),
            _ => IsAlly(fpc, drawScope_Effect),
        };
        return isShown ? quality_Effect : QualityType.None;
    }

    /// <summary>Size to which a picture of the given size is reduced when it is loaded.</summary>
    public int GetImageSize(int originalSize) => quality_Image switch
    {
        QualityType.High => originalSize,
        QualityType.Middle => 4 * (int)Math.Ceiling(originalSize / 4 * 0.75),
        _ => 4 * (int)Math.Ceiling(originalSize / 4 * 0.5),
    };

    public Vector2 GetImageSize(Vector2 originalSize) =>
        new(GetImageSize((int)MathF.Round(originalSize.X)), GetImageSize((int)MathF.Round(originalSize.Y)));

    static string Suffix(bool isLow) => isLow ? GameConstants.LOW_QUALITY_SUFFIX : "";
}
