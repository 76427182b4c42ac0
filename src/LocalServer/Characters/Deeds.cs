using System.Globalization;

namespace LocalServer;

/// <summary>What characters have achieved, and what they get for it.</summary>
public sealed class Deeds : Feature
{
    public Deeds(Server server) : base(server)
    {
        OnPlayer<AchieveClearListRequest>((player, request) =>
        {
            var isOwn = request.target_no == 0 || request.target_no == player.Character.No;
            player.Session.Send(new AchieveClearListResponsePacket
            {
                clear_achieveS = isOwn ? [.. player.Character.Achievements.Select(no => new AchieveClearInfo { achive_no = no, gained = true })] : [],
            });
        });
        OnPlayer<AchieveStatusListRequest>((player, _) => player.Session.Send(new AchieveStatusListResponsePacket
        {
            dataS = [.. player.Character.Slain.Select(count => new AchieveStatus { achive_no = count.Key, value_a = count.Value })],
        }));
        // No achievement asks for a talk yet.
        OnPlayer<AchieveEventRequest>((player, _) => player.Session.Send(new AchieveEventResponsePacket { result = ServerApiResult.GAMEAPIRESULT_OK }));
    }

    /// <summary>Something happened that achievements may ask for.</summary>
    /// <param name="what">The number of the monster, the field or the job.</param>
    public static void Note(Player player, AchieveType kind, int what)
    {
        var character = player.Character;
        var asked = player.Session.Server.Tables.achievementData.FindAll(achievement => achievement.kind == kind && IsOpen(character, achievement) && AsksFor(achievement, what));
        foreach (var achievement in asked)
        {
            if (kind != AchieveType.SpecificSubjugate || CountUp(player, achievement))
                Clear(player, achievement);
        }
    }

    static bool IsOpen(Character character, AchievementElement achievement) => !character.Achievements.Contains(achievement.achive_no)
        && achievement.showConditionAchieveIds.All(character.Achievements.Contains);

    static bool AsksFor(AchievementElement achievement, int what) =>
        achievement.value[0].Split('|').Contains(what.ToString(CultureInfo.InvariantCulture));

    /// <summary>Tells whether that was the last one.</summary>
    static bool CountUp(Player player, AchievementElement achievement)
    {
        var (slain, server) = (player.Character.Slain, player.Session.Server);
        slain[achievement.achive_no] = slain.GetValueOrDefault(achievement.achive_no) + 1;
        server.Characters.Save(player.Character);
        return slain[achievement.achive_no] >= int.Parse(achievement.value[1], CultureInfo.InvariantCulture);
    }

    // Whoever has no room for what it brings makes it next time.
    static void Clear(Player player, AchievementElement achievement)
    {
        var (character, server) = (player.Character, player.Session.Server);
        var things = achievement.rewardItems.Where(reward => reward is { item_no: > 0, item_num: > 0 })
            .Select(reward => (kind: server.Tables.itemData.Find(reward.item_no)!, count: (int)reward.item_num)).ToArray();
        if (player.Bag.Trade([], things, overflow: InventoryType.GARAGE) is not { } place)
            return;
        character.Achievements = [.. character.Achievements, achievement.achive_no];
        character.Slain.Remove(achievement.achive_no);
        character.AddMoney(achievement.reward_money, server);
        server.Characters.Save(character);
        player.Session.Send(new AchieveNotifyResponsePacket { achive_no = achievement.achive_no });
        foreach (var (kind, count) in things)
        {
            for (var i = 0; i < count; i++)
                player.Session.Send(new MobdropResponsePacket { item_no = kind.itemNo, gainInventoryType = place });
        }
        player.ShowStatus();
    }
}
