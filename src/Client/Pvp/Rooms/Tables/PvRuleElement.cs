using System.Globalization;

/// <summary>
/// A rule for PvP battles, with the options that the creator of a room can choose from. Options with the value 0 are not available.
/// </summary>
public sealed class PvRuleElement : ITableRecord
{
    public const int DEFAULT_LOW_LIMIT_LEVEL = 1, DEFAULT_HIGH_LIMIT_LEVEL = 100;

    /// <summary>Value for "no limit for the number of defeats". The battle then ends only when its time is up.</summary>
    public const byte NoKillLimit = 255;

    internal const int VersionWithRanks = 8, VersionWithEquipment = 9;

    readonly int[] _moreMaps = new int[4];

    public int id, mapNo;
    public string jpName = "", jpDesc = "";
    public bool isJoin;

    /// <summary>Options for the number of players, the number of defeats that ends the battle, and the duration in minutes.</summary>
    public readonly byte[] personNumList = new byte[5], killNumList = new byte[5];
    public readonly int[] limitTimeList = new int[5];

    /// <summary>Whether spectators are allowed.</summary>
    public bool isWatch;
    public TeamType teamType;

    /// <summary>Shop ID of the only NPC who offers this rule; 0 if all NPCs offer it.</summary>
    public int shopNo;

    /// <summary>Fixed shortcut bar and fixed appearance of each team.</summary>
    public int team1ShortcutNo, team2ShortcutNo;
    public PlayerType team1playerType, team2playerType;
    public int team1PlayerTypeId, team2PlayerTypeId;

    public bool isNotEditRoomName, isNotEditPassword, isNotEditLevel, isNotEditRein, isNotEditPlayTime, isNotEditPlayerRank;
    public string permitLanguage = "";
    public int minPlayerRank, maxPlayerRank;

    /// <summary>IDs of the only equipment that players may wear; empty if everything is allowed.</summary>
    public int[] entryApproveEquipItemNos = [];

    /// <summary>Ways to divide the players of a room into teams.</summary>
    public enum TeamType
    {
        FREE = 0,
        PARTY = 1,
        GUILD = 2,
        SEACH_ALL = 254,
        SEACH_INVALID = 255,
    }

    /// <summary>Types of fixed appearances for the players of a team.</summary>
    public enum PlayerType : byte { None, Avatar, Monster }

    public IReadOnlyList<int> mapList => [mapNo, .. _moreMaps];

    public bool hasPlayerRankLimit => minPlayerRank != 0 || maxPlayerRank != 0;

    /// <summary>Whether players cannot change their equipment in the room, because it was a condition for entering.</summary>
    public bool keepsStatus => hasPlayerRankLimit || entryApproveEquipItemNos.Length > 0;

    public bool isPermitLocale() => CommonUtilBase.CheckPermitLocale(permitLanguage);

    public bool CheckPlayerRankLimit(float playerRank) => !hasPlayerRankLimit || playerRank >= minPlayerRank && playerRank <= maxPlayerRank;

    /// <summary>Whether a group has enough members to form one of two teams.</summary>
    public bool isEnablePersonNum(int memberCount) => personNumList.Any(places => places > 0 && memberCount >= places / 2);

    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        c.I32(ref mapNo, "Fields");
        c.SkipStr8();
        c.Str8(ref jpName, id, column: 1);
        c.SkipStr16();
        c.Str16(ref jpDesc, id, column: 2);
        c.Bool(ref isJoin);
        c.Each(personNumList, (c, ref places) => c.U8(ref places));
        c.Each(killNumList, (c, ref kills) => c.U8(ref kills));
        c.Each(limitTimeList, (c, ref minutes) => c.I32(ref minutes));
        c.Bool(ref isWatch);
        c.Each(_moreMaps, (c, ref map) => c.I32(ref map, "Fields"));
        c.U8(ref teamType);
        c.I32(ref shopNo);
        c.I32(ref team1ShortcutNo, "FixedShortcut");
        c.I32(ref team2ShortcutNo, "FixedShortcut");
        c.U8(ref team1playerType);
        c.I32(ref team1PlayerTypeId, TableOf(team1playerType));
        c.U8(ref team2playerType);
        c.I32(ref team2PlayerTypeId, TableOf(team2playerType));
        c.Bool(ref isNotEditRoomName);
        c.Bool(ref isNotEditPassword);
        c.Bool(ref isNotEditLevel);
        c.Bool(ref isNotEditRein);
        c.Bool(ref isNotEditPlayTime);
        c.Str8(ref permitLanguage);
        if (c.buildVersion >= VersionWithRanks)
        {
            c.Bool(ref isNotEditPlayerRank);
            c.I32(ref minPlayerRank);
            c.I32(ref maxPlayerRank);
        }
        if (c.buildVersion >= VersionWithEquipment)
            entryApproveEquipItemNos = ItemNumbers(c.Str16(nameof(entryApproveEquipItemNos)));
        c.Refer(nameof(entryApproveEquipItemNos), "Items", entryApproveEquipItemNos);
    }

    static string? TableOf(PlayerType type) => type switch { PlayerType.Avatar => "Avatars", PlayerType.Monster => "Monsters", _ => null };

    /// <summary>Reads item IDs from a list that is separated by commas. Invalid entries are skipped.</summary>
    public static int[] ItemNumbers(string text) =>
        [.. text.Split(',').Select(part => int.TryParse(part, CultureInfo.InvariantCulture, out var no) ? no : 0).Where(no => no > 0)];
}
