using static DefenseMissionElement;

namespace LocalServer;

// Results and rewards of defence battles.
public partial class DefenceRoom
{
    /// <summary>
    /// Points for each defeated monster, for each second, and for each percent of health that the defended target has left.
    /// </summary>
    const int PointsForDefeat = 10, PointsForSecond = 1, PointsForLife = 5;

    readonly List<int> _felled = [];
    readonly Dictionary<Character, DefenseResult> _results = [];
    DefenseResult _result;
    bool? _isHeld;

    /// <summary>
    /// Result of a defence battle for a character. Null during the battle, and for characters who were not in the room when it ended.
    /// </summary>
    public DefenseResult? ResultOf(Character character) => _results.TryGetValue(character, out var result) ? result : null;

    void Conclude(bool isHeld)
    {
        _isHeld = isHeld;
        var missions = Missions();
        var baseScore = PointsForDefeat * _felled.Count + PointsForSecond * (int)(Server.Time - _begin) + PointsForLife * Main.HpPercent;
        var score = baseScore + missions.Where(mission => mission.clear).Sum(mission => mission.score);
        var rank = Server.Tables.defenseRewardData.Find(_defence.id).Where(row => score >= row.scoreThreshold).MinBy(row => row.scoreRank);
        _result = new()
        {
            score = score, baseScore = baseScore, rank = rank is null ? DefenseResult.Rank.F : (DefenseResult.Rank)rank.scoreRank, missionS = missions,
            reward_exp = (int)(rank?.exp ?? 0), reward_jexp = (int)(rank?.jexp ?? 0),
            reward_itemS = [.. (rank?.itemInfos ?? []).Where(thing => thing is { itemNo: > 0, count: > 0 })
                .Select(thing => new DefenseResult.RewardItem { id = thing.itemNo, cnt = thing.count })],
        };
        foreach (var raider in _raiders.Keys)
            Copy.Field.Dismiss(raider);
        _raiders.Clear();
        var members = Members.Where(IsInside).ToArray();
        Server.Get<Defences>().Offer(_defence, members, score);
        Finish();
        foreach (var member in members)
            Reward(member, Reward);
    }

    // Missions are checked in order, because later missions may depend on earlier ones.
    DefenseResult.Mission[] Missions()
    {
        var done = new HashSet<int>();
        var missions = Server.Tables.defenseMissionData.FindAllByDefenseID(_defence.id);
        foreach (var mission in missions.Where(mission => mission.missionType switch
        {
            MissionType.MustMission => _isHeld is true,
            MissionType.DefeatMob => _felled.Count(kind => mission.value1 == 0 || kind == mission.value1) >= mission.value2,
            MissionType.Defense => _targets.Exists(target => target.row.id == mission.value1 && target.monster.HpPercent >= mission.value2),
            MissionType.MultiMission => new[] { mission.value1, mission.value2, mission.value3 }.All(other => other == 0 || done.Contains(other)),
            _ => false,
        }))
            done.Add(mission.id);
        return [.. missions.Select(mission => new DefenseResult.Mission { id = mission.id, score = mission.score, clear = done.Contains(mission.id) })];
    }

    void Reward(Player player)
    {
        var character = player.Character;
        var own = _result with { reward_itemS = [.. _result.reward_itemS!] };
        var tell = () => { };
        Server.Database.Transact(() =>
        {
            foreach (ref var thing in own.reward_itemS.AsSpan())
            {
                var place = Give(player, thing.id, thing.cnt, Texts.DefencePrizeTitle, Texts.DefencePrize);
                thing.sendBag = Bag.IsBag(place);
                thing.sendGarage = place == InventoryType.GARAGE;
                thing.sendMail = place == InventoryType.INVALID;
            }
            character.DefenceScores[_defence.id] = Math.Max(character.DefenceScores.GetValueOrDefault(_defence.id), own.score);
            tell = Growth.Grow(player, monster: null, own.reward_exp, own.reward_jexp);
            Server.Characters.Save(character);
        });
        _results[character] = own;
        tell();
        Deeds.Note(player, AchieveType.DefenceBattle, _defence.id);
        if (_isHeld is true)
            Deeds.Note(player, AchieveType.DefenceBattleClear, _defence.id);
    }
}
