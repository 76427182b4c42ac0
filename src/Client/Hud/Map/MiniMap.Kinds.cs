// Relations of characters to the player, such as friend or enemy, which determine their icons.
public partial class MiniMap
{
    /// <summary>
    /// Fetched anew at each use, so the kind follows the player's current team and guild.
    /// </summary>
    static PlayerController Own => PlayerController.inst;

    public static IconKind GetIconKindOPC(SeatNo seatNo, GameConstants.TeamType team, FieldPlayerController? character)
    {
        // The dungeon's own answer for the team wins over the rules below; without a dungeon
        // controller, or when it returns null, they apply.
        if (GameSystem.inst.dungeonController?.GetIconKind(team) is { } kind)
            return kind;
        if (team != Own.teamType)
            return IconKind.MOB;
        // The null arm must come first, because the later ones read the character. A party member
        // who is also in the guild shows as PARTY. The check for guildNo > 0 keeps two players who
        // both have 0 from matching.
        return character switch
        {
            null => IconKind.OPC,
            { isPartyMember: true } => IconKind.PARTY,
            _ when Own.guildNo > 0 && Own.guildNo == character.guildNo => IconKind.GUILD_MEMBER,
            _ when GameSystem.inst.friendDatas.IsFriend(character.playerNo) => IconKind.FRIEND,
            _ => IconKind.OPC,
        };
    }

    public static IconKind GetIconKindMOB(FieldPlayerController? character)
    {
        if (SceneManager.inst.currentField is not { } field || !character.Exists())
            return IconKind.MOB;
        // Only summoned mobs take their kind from the dungeon.
        if (character.summonMobInfo.isSummonMob && GameSystem.inst.dungeonController?.GetIconKind(character.teamType) is { } kind)
            return kind;
        var scale = character.monster?.scale ?? 0;
        // Hunt fields tell only scale 1 from the rest, so a mob of scale 3 is MOB here but CORE
        // elsewhere.
        if (field.field_rule == FieldVsRule.Hunt)
        {
            var isSecond = GameSystem.inst.dungeonController is { isBetweenSides: true };
            if (scale == 1)
                return isSecond ? IconKind.MOB_BOSS_SECOND : IconKind.MOB_BOSS;
            return isSecond ? IconKind.MOB_SECOND : IconKind.MOB;
        }
        // For scale 4 the owner's party is tested before the team, so a party member's summon is
        // PARTY, not SUMMON.
        return scale switch
        {
            1 => IconKind.MOB_BOSS,
            2 => IconKind.MOB_R,
            3 => IconKind.CORE,
            4 when PartyManager.inst is { } party && party.IsPartyMember(character.summonMobInfo.ownerCharaNo) => IconKind.PARTY,
            4 when character.teamType == Own.teamType => IconKind.SUMMON,
            _ => IconKind.MOB,
        };
    }
}
