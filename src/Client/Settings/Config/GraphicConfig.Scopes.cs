namespace Config;

// The player's choice of whose skill effects, damage numbers, pets and summoned monsters are visible.
public partial class GraphicConfig
{
    /// <summary>Whether the damage of a hit is shown as a number.</summary>
    public bool GetDamageValueDraw(FieldPlayerController targetFPC, int atk_pl_no) => drawScope_DamageValue switch
    {
        DrawScopeType.All => true,
        <= DrawScopeType.Nobody or > DrawScopeType.All => false,
        _ => targetFPC.IsOwnPC || IsOwnNumber(atk_pl_no) || IsAlly(targetFPC, drawScope_DamageValue) || IsAlly(atk_pl_no, drawScope_DamageValue),
    };

    /// <summary>Whether a monster is visible. Only monsters that players have summoned can be hidden, and never in PvP.</summary>
    public bool GetSummonMobDraw(FieldPlayerController fieldPlCtrl, bool isPvP)
    {
        var summoned = fieldPlCtrl.summonMobInfo;
        if (!summoned.isSummonMob || isPvP || drawScope_SummonMob == DrawScopeType.All)
            return true;
        return drawScope_SummonMob != DrawScopeType.Nobody && (summoned.isOwnSummonMob || IsAlly(summoned.ownerCharaNo, drawScope_SummonMob));
    }

    public bool GetGuildIconDraw(FieldPlayerController fieldPlCtrl)
    {
        if (fieldPlCtrl.IsMob || fieldPlCtrl.summonMobInfo.isSummonMob || fieldPlCtrl.guildNo <= 0 || drawScope_GuildIcon == DrawScopeType.Nobody)
            return false;
        return drawScope_GuildIcon == DrawScopeType.All || fieldPlCtrl.IsOwnPC
            || drawScope_GuildIcon >= DrawScopeType.Party && IsPartyMember(fieldPlCtrl.playerNo)
            || drawScope_GuildIcon >= DrawScopeType.PartyAndGuild && IsOwnGuild(fieldPlCtrl);
    }

    /// <summary>Scale of the damage numbers.</summary>
    public float GetDamageValueSize(bool isCritical)
    {
        var constants = GlobalResources.instance.constData;
        return damageValueSize switch
        {
            SizeType.Low => isCritical ? constants.damageScale_Critical_Low : constants.damageScale_Normal_Low,
            SizeType.Middle => isCritical ? constants.damageScale_Critical_Medium : constants.damageScale_Normal_Medium,
            _ => isCritical ? constants.damageScale_Critical_Hight : constants.damageScale_Normal_Hight,
        };
    }

    // Whether a character is an ally: a member of the player's party or, with the wider setting, also of the player's guild.
    static bool IsAlly(FieldPlayerController? fpc, DrawScopeType scope) => fpc.Exists()
        && (scope >= DrawScopeType.Party && fpc.isPartyMember || scope >= DrawScopeType.PartyAndGuild && IsOwnGuild(fpc));

    // Whether the player with this ID is an ally. Party members count even if they are too far away to be loaded.
    static bool IsAlly(int playerNo, DrawScopeType scope) => scope >= DrawScopeType.Party && IsPartyMember(playerNo)
        || scope >= DrawScopeType.PartyAndGuild && SceneManager.opcManager.GetOPCByPlayerNo(playerNo) is { } player && IsOwnGuild(player);

    static bool IsPartyMember(int playerNo) => PartyManager.inst is { } party && party.IsPartyMember(playerNo);

    static bool IsOwnNumber(int playerNo) => PlayerController.inst.Exists() && PlayerController.inst.playerNo == playerNo;

    static bool IsOwnGuild(FieldPlayerController fpc) =>
        fpc.guildNo > 0 && PlayerController.inst.Exists() && fpc.guildNo == PlayerController.inst.guildNo;
}
