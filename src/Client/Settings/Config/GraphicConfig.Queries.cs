namespace Config;

// What the loaders and the field ask of the graphics settings.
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

    /// <summary>The quality in which a character is built.</summary>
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

    /// <summary>Whether the number of a hit is shown.</summary>
    public bool GetDamageValueDraw(FieldPlayerController targetFPC, int atk_pl_no)
    {
        var scope = drawScope_DamageValue;
        if (scope is DrawScopeType.All or <= DrawScopeType.Nobody or > DrawScopeType.All)
            return scope == DrawScopeType.All;
        if (targetFPC.IsOwnPC || PlayerController.inst.Exists() && atk_pl_no == PlayerController.inst.playerNo)
            return true;
        var attacker = SceneManager.opcManager.GetOPCByPlayerNo(atk_pl_no);
        return scope >= DrawScopeType.Party && (targetFPC.isPartyMember || attacker.Exists() && attacker.isPartyMember)
            || scope >= DrawScopeType.PartyAndGuild && (IsOwnGuild(targetFPC) || attacker.Exists() && IsOwnGuild(attacker));
    }

    /// <summary>The size in which a picture of a size is loaded.</summary>
    public int GetImageSize(int originalSize) => quality_Image switch
    {
        QualityType.High => originalSize,
        QualityType.Middle => 4 * (int)Math.Ceiling(originalSize / 4 * 0.75),
        _ => 4 * (int)Math.Ceiling(originalSize / 4 * 0.5),
    };

    public Vector2 GetImageSize(Vector2 originalSize) =>
        new(GetImageSize((int)MathF.Round(originalSize.X)), GetImageSize((int)MathF.Round(originalSize.Y)));

    static bool IsOwnGuild(FieldPlayerController fpc) =>
        fpc.guildNo > 0 && PlayerController.inst.Exists() && fpc.guildNo == PlayerController.inst.guildNo;

    static string Suffix(bool isLow) => isLow ? "_low" : "";
}
