using static AchieveType;

namespace LocalServer;

/// <summary>Rules that decide what counts towards an achievement, and when it is completed.</summary>
static class DeedRules
{
    public static bool IsLeft(Character character, AchievementElement deed, Server server) => !deed.isGuildAchieve && !character.Achievements.Contains(deed.achive_no)
        && !(deed.isAccountAchieve && MadeByOthers(character, server).Contains(deed.achive_no));

    /// <summary>Achievements that count for the whole account and were completed with another of its characters.</summary>
    public static IEnumerable<int> MadeByOthers(Character character, Server server) => server.Accounts.Of(character).Achievements.Except(character.Achievements);

    /// <summary>
    /// All achievements that a player's list shows as completed: those of the character, those that another character completed for the
    /// account, and those of the guild.
    /// </summary>
    public static IEnumerable<int> Made(Character character, Server server) =>
        [.. character.Achievements, .. MadeByOthers(character, server), .. server.Get<Guilds>().Of(character)?.Achievements.Keys ?? Enumerable.Empty<int>()];

    /// <summary>
    /// Whether a target, such as a monster, counts towards an achievement. Achievements without a list of targets accept all.
    /// </summary>
    public static bool Counts(AchievementElement deed, int what) => !deed.targets.Any() || deed.targets.Contains(what);

    /// <summary>
    /// Whether an achievement is available today. Some are available only on certain weekdays, others only on a certain day after the
    /// account was created.
    /// </summary>
    public static bool IsItsTime(Character character, AchievementElement deed, Server server) => server.EventTime.Holds(deed.activeSchedule)
        && EventDay.IsOn(deed.week, server.EventTime.Today.DayOfWeek)
        && deed.isMissionDuringPeriod(server.EventTime.Now, server.EventTime.Of(server.Accounts.Of(character).Created));

    /// <summary>
    /// Whether a conversation does not count yet, because it is the task of a quest that the character has not accepted, such as delivering
    /// a letter. Achievements that players can find in their list count at any time.
    /// </summary>
    public static bool WaitsForQuest(Character character, AchievementElement deed, Server server) => deed is { kind: NpcTalk, hide: AchievementElement.NeverListed }
        && server.Tables.questData.FindAll(quest => Array.Exists(quest.targetAchieves, target => target.achieveNo == deed.achive_no)) is { Count: > 0 } quests
        && !quests.Exists(quest => character.Quests.ContainsKey(quest.questId));

    /// <summary>Whether an achievement that was completed on one day can be completed again on another day.</summary>
    public static bool Returns(AchievementElement deed, DateOnly made, DateOnly day) => deed.isDailyReset && made != day
        || deed.isWeeklyReset && EventDay.WeekOf(made) != EventDay.WeekOf(day)
        || deed.isMonthlyReset && (made.Year, made.Month) != (day.Year, day.Month);

    /// <summary>Whether an achievement is available and all that must precede it are completed.</summary>
    static bool IsOpen(Player player, AchievementElement deed) => deed.showConditionAchieveIds.All(player.Character.Achievements.Contains)
        && IsItsTime(player.Character, deed, player.Session.Server);

    public static bool IsMet(Player player, AchievementElement deed) => IsOpen(player, deed) && deed.kind switch
    {
        QuestClear => deed.targets.All(player.Character.DoneQuests.ContainsKey),
        ReachStatus => HasValues(player.Character, deed),
        MultipleTypesAchieve => deed.targets.All(no => player.Character.Achievements.Contains(no) && !player.Character.Overdue.Contains(no)),
        _ => Progress(player, deed) >= Math.Max(deed.denominatorValue, 1),
    };

    /// <summary>
    /// Whether a player may buy an achievement with items now instead of earning it. Achievements in a series have to be completed in
    /// order.
    /// </summary>
    public static bool CanBeBought(Player player, AchievementElement deed)
    {
        var character = player.Character;
        var server = player.Session.Server;
        if (!deed.canFoceClear || !IsLeft(character, deed, server) || !IsOpen(player, deed))
            return false;
        return deed.clearOrder < 1 || !server.Tables.achievementData.FindAll(IsBefore).Exists(other => IsLeft(character, other, server));

        bool IsBefore(AchievementElement other) => other.clearOrder >= 1 && other.clearOrder < deed.clearOrder
            && (other.achieveGroupNo, other.categoryNo, other.categoryName) == (deed.achieveGroupNo, deed.categoryNo, deed.categoryName);
    }

    // Checks whether the character's status values are high enough. A required value of 0 accepts any value, as in the client's list.
    static bool HasValues(Character character, AchievementElement deed)
    {
        int[] own = [character.Str, character.Vit, character.Int, character.Dex, character.Men];
        return deed.value[0].Split('&').Zip(own).All(pair => int.TryParse(pair.First, out var least) && pair.Second >= least);
    }

    /// <summary>Progress of an achievement. Some measure a property of the character, such as its level; the others count events.</summary>
    public static long Progress(Player player, AchievementElement deed)
    {
        var character = player.Character;
        return deed.kind switch
        {
            LevelArrival => character.Level,
            Money => character.Money,
            LearnSkill => character.Skills.Count,
            FriendCount => character.Friends.Count,
            PartyMemberCount => player.Session.Server.Get<Parties>().Of(character)?.Members.Count ?? 0,
            GuildMemberCount => player.Session.Server.Get<Guilds>().Of(character)?.Members.Count ?? 0,
            AchieveType.CrystalCase => StatusCase.Runes.In(character, player.Session.Server).Count,
            AchieveType.ElementCase => StatusCase.Elements.In(character, player.Session.Server).Count,
            AccountCreatingElapsedDays => (long)(player.Session.Server.Now - player.Session.Server.Accounts.Of(character).Created).TotalDays,
            ReachedCombatPower => player.Status.inspection,
            ReachedEquipRank => (long)player.Status.equipRank,
            ReachedWeaponRank => (long)player.Bonuses.equipRankWeapon,
            ReachedArmorRank => (long)player.Bonuses.equipRankArmor,
            TotalPlayTime => character.MinutesPlayed / 60,
            OverallAchive => Made(character, player.Session.Server).Count(no => player.Session.Server.Tables.achievementData.Find(no) is { hide: not AchievementElement.NeverListed }),
            _ => character.Slain.GetValueOrDefault(deed.achive_no),
        };
    }
}
