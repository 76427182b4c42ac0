using static AchieveType;

namespace LocalServer;

/// <summary>What counts for an achievement, and when it is made.</summary>
static class DeedRules
{
    public static bool IsLeft(Character character, AchievementElement deed, Server server) => !deed.isGuildAchieve && !character.Achievements.Contains(deed.achive_no)
        && !(deed.isAccountAchieve && MadeByOthers(character, server).Contains(deed.achive_no));

    /// <summary>What counts for all characters of an account, and was made with another one.</summary>
    public static IEnumerable<int> MadeByOthers(Character character, Server server) => server.Accounts.Of(character).Achievements.Except(character.Achievements);

    /// <summary>All that a player's list shows as made: the character's own, what another one made for the account, and what its guild has achieved.</summary>
    public static IEnumerable<int> Made(Character character, Server server) =>
        [.. character.Achievements, .. MadeByOthers(character, server), .. server.Get<Guilds>().Of(character)?.Achievements.Keys ?? Enumerable.Empty<int>()];

    /// <summary>One that names nothing takes everything.</summary>
    public static bool Counts(AchievementElement deed, int what) => !deed.targets.Any() || deed.targets.Contains(what);

    /// <summary>Whether what somebody does today counts for it. Some have a day of the week, others wait for somebody's third or fifth day.</summary>
    public static bool IsItsTime(Character character, AchievementElement deed, Server server) => server.EventTime.Holds(deed.activeSchedule)
        && EventDay.IsOn(deed.week, server.EventTime.Today.DayOfWeek)
        && deed.isMissionDuringPeriod(server.EventTime.Now, server.EventTime.Of(server.Accounts.Of(character).Created));

    /// <summary>Whether it can be made once more on a day after it was made on another one.</summary>
    public static bool Returns(AchievementElement deed, DateOnly made, DateOnly day) => deed.isDailyReset && made != day
        || deed.isWeeklyReset && EventDay.WeekOf(made) != EventDay.WeekOf(day)
        || deed.isMonthlyReset && (made.Year, made.Month) != (day.Year, day.Month);

    /// <summary>Whether it can be done now, after all that has to come before.</summary>
    static bool IsOpen(Player player, AchievementElement deed) => deed.showConditionAchieveIds.All(player.Character.Achievements.Contains)
        && IsItsTime(player.Character, deed, player.Session.Server);

    public static bool IsMet(Player player, AchievementElement deed) => IsOpen(player, deed) && deed.kind switch
    {
        QuestClear => deed.targets.All(player.Character.DoneQuests.ContainsKey),
        ReachStatus => HasValues(player.Character, deed),
        MultipleTypesAchieve => deed.targets.All(no => player.Character.Achievements.Contains(no) && !player.Character.Overdue.Contains(no)),
        _ => Progress(player, deed) >= Math.Max(deed.denominatorValue, 1),
    };

    /// <summary>Whether somebody may spend items on it now. Those with an order are made one after the other.</summary>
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

    // As the client lists them: a value that is 0 may be anything.
    static bool HasValues(Character character, AchievementElement deed)
    {
        int[] own = [character.Str, character.Vit, character.Int, character.Dex, character.Men];
        return deed.value[0].Split('&').Zip(own).All(pair => int.TryParse(pair.First, out var least) && pair.Second >= least);
    }

    /// <summary>Some ask for what a character is or has, the others for what was counted.</summary>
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
