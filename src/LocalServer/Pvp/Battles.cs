using System.Globalization;

namespace LocalServer;

/// <summary>
/// Battles between players, in rooms that players open with one of the rules, and in rooms that open automatically each evening.
/// </summary>
public sealed class Battles : Feature
{
    readonly Openings _openings;

    public Battles(Server server) : base(server)
    {
        _openings = new(server);
        server.Get<Rooms>().AddKind(PvpRoomMode.Pvp, Make);
        server.World.Due += OpenByTheClock;
    }

    // From the settings that the client requests, accepts only those that the rules of the battle allow.
    Room? Make(Player player, PvpMakeRoomRequest request)
    {
        var character = player.Character;
        var tables = Server.Tables;
        if (tables.pvRuleData.Find(request.mission_no) is not { } rule || !IsOffered(rule, player) || BattleRoom.Fights(character, Server)
            || !rule.CheckPlayerRankLimit(player.Status.equipRank) || !Wardrobe.WearsOnly(character, rule.entryApproveEquipItemNos, Server))
            return null;
        var choices = new PvCreateUtility.RoomEditData(rule, tables);
        var minutes = request.timeLimit_sec / 60;
        var wait = request.waitTime_sec / 60;
        if (!choices.mapList.Contains(request.map_no) || !choices.personList.Contains(request.maximum_jon) || !choices.waitList.Contains(wait)
            || !choices.limitList.Contains(minutes) || choices.editKill && !choices.killList.Contains(request.rule_option)
            || BattleRoom.GroupOf(character, rule.teamType, Server) == 0)
            return null;
        return new BattleRoom(Server, rule, new()
        {
            Field = request.map_no, MasterNo = rule.id, Maker = character, Places = request.maximum_jon,
            Wait = wait * 60, Duration = minutes * 60, RuleOption = choices.editKill ? request.rule_option : PvCreateUtility.INFINITY_KILL_NUM,
            Wishes = WishesOf(request, rule, choices),
        });
    }

    RoomWishes WishesOf(PvpMakeRoomRequest request, PvRuleElement rule, PvCreateUtility.RoomEditData choices)
    {
        var asked = RoomWishes.Of(request, Server);
        var rank = choices.editPlayerRank ? asked.Rank : default;
        if (rule.hasPlayerRankLimit)
            rank = (Math.Max(rank.min, rule.minPlayerRank), rank.max > 0 ? Math.Min(rank.max, rule.maxPlayerRank) : rule.maxPlayerRank);
        return new()
        {
            Name = choices.editRoomName ? asked.Name : "",
            Password = choices.editPass ? asked.Password : "",
            CanBeWatched = rule.isWatch && (asked.CanBeWatched || !choices.editWatch),
            Level = choices.editLevel ? asked.Level : default,
            Rank = rank,
        };
    }

    // Whether a kind of battle is available now. Some kinds are only offered by certain NPCs, who are not always there, and one only at
    // certain hours.
    bool IsOffered(PvRuleElement rule, Player player) =>
        !PvCreateUtility.LimitedGvgPeriod.Create(Server.Tables, Server.EventTime.Now).IsLimited(rule.id, Server.EventTime.Now)
        && (rule.shopNo == 0 || Keepers.ShopsNear(player, NPCType.PvP, NPCType.EventPvP).Contains(rule.shopNo));

    void OpenByTheClock()
    {
        foreach (var row in Server.Tables.pvPRoomAutoMakeData.values)
        {
            foreach (var wait in _openings.Take(row.id, row.makeRoomTimes.Select(time => TimeSpan.Parse(time, CultureInfo.InvariantCulture)), TimeSpan.FromMinutes(row.waitTimeMin)))
                Open(row, wait);
        }
    }

    void Open(PvPRoomAutoMakeElement row, double wait)
    {
        if (Server.Tables.pvRuleData.values.FirstOrDefault(rule => rule.mapList.Contains(row.fieldNo)) is not { } rule)
        {
            Log.Error("server", $"The room '{row.name}' cannot open: no rule of PvRules is fought in field {row.fieldNo}.");
            return;
        }
        _ = new BattleRoom(Server, rule, new()
        {
            Field = row.fieldNo, MasterNo = rule.id, Places = rule.personNumList.Max(), Wait = wait, Duration = row.limitTimeMin * 60,
            RuleOption = PvCreateUtility.INFINITY_KILL_NUM,
            Wishes = new() { CanBeWatched = rule.isWatch, Rank = (row.minPlayerRank, row.maxPlayerRank) },
        }) { AutoRoom = row.id };
    }
}
