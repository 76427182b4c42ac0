using static ServerApiResult;

namespace LocalServer;

public sealed class DeedsTests : TownTest
{
    const int Puffcap = 5, FourPuffsLess = 3, Cap = 3010011;
    const int CaptainsLog = 51, LogWasRead = 111, EverybodySaysHello = 31, Bun = 1010032, RattleInThePocket = 65, OutOfTheNest = 71, TenCandles = 73;

    static readonly int[] Neighbours = [2, 3, 4, 5, 11, 12];

    GlobalResources Tables => Server.Tables;

    [Fact]
    public void AchievementIsRewardedOnce()
    {
        using var fighter = new Fighter(running, "Bram");
        var character = fighter.OnServer.Character;
        for (var i = 0; i < 8; i++)
        {
            Assert.Equal(i >= 4, character.Achievements.Contains(FourPuffsLess));
            Monster? puffcap;
            while ((puffcap = fighter.OnServer.Field.Monsters.FirstOrDefault(monster => monster.Kind.monster_no == Puffcap && monster.IsAlive)) is null)
                fighter.Step();
            Wounds.Strike(fighter.OnServer, puffcap, puffcap.Hp);
        }
        // The cap is the reward for the achievement, because the defeated monsters (puffcaps) do not drop caps.
        Assert.Single(Server.Items.In((int)InventoryType.BAG, character), item => item.No == Cap);
    }

    [Fact]
    public void UncollectedAchievementRewardStaysAvailable()
    {
        // The captain's log, which players can read, is on another island. Reading it from here must not count for the achievement.
        Talk(CaptainsLog);
        foreach (var neighbour in Neighbours)
        {
            Assert.True(Player.MoveTo(Tables.npcData.Find(neighbour)!.position, default));
            Talk(neighbour);
            Server.Step(2);
        }
        Assert.Equal((false, false, 0), (Clears()[EverybodySaysHello], Clears().ContainsKey(LogWasRead), Count(Bun)));

        FillBag();
        Crash();
        var money = Player.Character.Money;
        var reply = Fetch(EverybodySaysHello);
        Assert.Equal((GAMEAPIRESULT_OK, InventoryType.GARAGE, money + 60, 3),
            (reply.result, reply.gainInventoryType, Player.Character.Money, Count(Bun, InventoryType.GARAGE)));
        Assert.True(Clears()[EverybodySaysHello]);
        Assert.Equal((GAMEAPIRESULT_INVAILD_STATE, GAMEAPIRESULT_INVAILD_STATE), (Fetch(EverybodySaysHello).result, Fetch(TenCandles).result));
    }

    [Theory]
    [InlineData(157)] // a letter to Frostwick
    [InlineData(3851)] // a talk with Liselot, whom everybody knows
    public void ConversationForQuestCountsOnlyAfterItWasAccepted(int quest)
    {
        var deed = Tables.achievementData.Find(Tables.questData.Find(quest)!.targetAchieves[0].achieveNo)!;
        Deeds.Note(Player, AchieveType.NpcTalk, deed.targets.First());
        Assert.DoesNotContain(deed.achive_no, Player.Character.Achievements);
        Player.Character.Quests[quest] = [0, 0, 0];
        Deeds.Note(Player, AchieveType.NpcTalk, deed.targets.First());
        Assert.Contains(deed.achive_no, Player.Character.Achievements);
    }

    [Fact]
    public void AchievementBonusesAppearInBonusList()
    {
        var raising = Tables.achievementData.FindAll(deed => AchievementBoost.Parse(deed.buff) is not null);
        Assert.NotEmpty(raising);
        foreach (var deed in raising)
        {
            Player.Character.Boosts.Clear();
            DeedBoosts.Give(Player.Character, deed, Server);
            var named = Peer.Ask<BuffExListResponsePacket>(new BuffExListRequestPacket()).BuffEx!.Where(buff => Tables.itemData.Find(buff.item_no) is not null);
            Assert.True(named.Count() == 1, $"Nothing names what {Server.Named(deed)} raises.");
        }
    }

    [Fact]
    public void LevelAndStatusPointsCountForAchievements()
    {
        Assert.Equal(1, Progress(TenCandles));
        Growth.Gain(Player, null, 30, 0);
        Assert.Equal((true, 2), (Clears().ContainsKey(RattleInThePocket), Progress(TenCandles)));
        Growth.Gain(Player, null, 30000, 0);
        Assert.True(Clears().ContainsKey(OutOfTheNest));

        const int bitOfEverything = 2854;
        var character = Player.Character;
        character.Str = 5;
        character.Int = 9;
        character.Vit = 5;
        character.Men = 5;
        Deeds.Look(Player);
        Assert.False(Clears().ContainsKey(bitOfEverything));
        character.Dex = 5;
        Deeds.Look(Player);
        Assert.True(Clears().ContainsKey(bitOfEverything));

        // If the character resets its status points, points that it got as a reward are kept.
        var points = Player.Character.StatusPoints;
        Assert.Equal(GAMEAPIRESULT_OK, Fetch(TenCandles).result);
        Player.Character.Str = 2;
        Player.Character.StatusPoints = points;
        Assert.True(Growth.TakeBack(Player));
        Assert.Equal(points + 1, Player.Character.StatusPoints);
    }

    [Fact]
    public void GroupRewardForManyAchievementsIsPaidOnce()
    {
        var quota = Tables.achieveQuotaData.elements[0];
        var group = Tables.achievementData.FindAll(deed => deed.achieveGroupNo == quota.groupNo).Select(deed => deed.achive_no).ToArray();
        Player.Character.Achievements = group[..(quota.clearCount - 1)];
        Assert.Equal(GAMEAPIRESULT_ACHIEVE_CLEAR_COUNT_ADD_REWARD_TOO_LOW_NEED_CLEAR_COUNT, Take());
        Player.Character.Achievements = group[..quota.clearCount];
        Assert.Equal(GAMEAPIRESULT_OK, Take());
        Assert.Equal(quota.rewardItems[0].count, Count(quota.rewardItems[0].itemNo));
        Assert.Equal(GAMEAPIRESULT_ACHIEVE_CLEAR_COUNT_ADD_REWARD_GAIN_ALREADY_GET, Take());

        ServerApiResult Take() => Peer.Ask<AchieveClearCountAddRewardGainResponse>(new AchieveClearCountAddRewardGainRequest(quota.id)).result;
    }

    [Fact]
    public void DailyAchievementIsRewardedOnceEachDay()
    {
        const int down = 2802, worries = 2801, dungeon = 2101;
        Player.Character.Achievements = [.. Tables.achievementData.Find(down)!.showConditionAchieveIds];
        var coins = Tables.achievementData.Find(down)!.reward_shop_coin;
        Deeds.Note(Player, AchieveType.ChallengeDungeonClear, dungeon);
        Deeds.Note(Player, AchieveType.ChallengeDungeonClear, dungeon);
        Assert.Equal((false, coins), (Clears()[down], Earn(down)));
        Assert.True(Clears()[down]);

        // The client requests the progress of achievements before their list, so the progress must be right even without the list.
        Player.Character.Slain[worries] = 2;
        Assert.Equal(2, Progress(worries));
        running.Now += TimeSpan.FromDays(1);
        Assert.DoesNotContain(Peer.Ask<AchieveStatusListResponsePacket>(new AchieveStatusListRequest()).dataS!, status => status.achive_no == worries);
        Assert.DoesNotContain(down, Clears());

        // A reward that was not collected in time is paid automatically the next day.
        Deeds.Note(Player, AchieveType.ChallengeDungeonClear, dungeon);
        var before = Coins;
        running.Now += TimeSpan.FromDays(1);
        Deeds.Note(Player, AchieveType.ChallengeDungeonClear, dungeon);
        Peer.Wait<CommandPacket>(news => news.all_args == $"notify_deed_paid {down}");
        Assert.Equal((before + coins, coins, 0), (Coins, Earn(down), Earn(down)));

        int Earn(int deed)
        {
            var owned = Coins;
            Fetch(deed);
            return Coins - owned;
        }
    }

    [Fact]
    public void AchievementForSundayOrSecondDayCountsOnlyOnThatDay()
    {
        const int sunday = 2821, dungeon = 2101, secondDay = 2862, wave = 1;
        Player.Character.Achievements = [.. Tables.achievementData.Find(sunday)!.showConditionAchieveIds];
        var isSunday = Server.EventTime.Today.DayOfWeek == DayOfWeek.Sunday;
        running.Now += TimeSpan.FromDays(isSunday ? 1 : 0);
        // This achievement counts the days since the account's first login.
        Server.Accounts.Of(Player.Character).Created = Server.Now;
        Do();
        // The account's first day lasts until 04:00, when each day of the game ends.
        running.Now = new(running.Now.Date.AddHours(27), running.Now.Offset);
        Do();
        Assert.False(Clears().ContainsKey(sunday) || Clears().ContainsKey(secondDay));
        running.Now += TimeSpan.FromHours(2);
        Do();
        Assert.True(Clears().ContainsKey(secondDay));
        while (Server.EventTime.Today.DayOfWeek != DayOfWeek.Sunday)
            running.Now += TimeSpan.FromDays(1);
        Do();
        Assert.True(Clears().ContainsKey(sunday));

        void Do()
        {
            Deeds.Note(Player, AchieveType.ChallengeDungeonClear, dungeon);
            Deeds.Note(Player, AchieveType.EmotionPlay, wave, 3);
        }
    }

    [Fact]
    public void PlayTimeCountsForAchievement()
    {
        const int tenHours = 2859;
        Player.Character.MinutesPlayed = 9 * 60 + 59;
        Assert.Equal(9, Progress(tenHours));
        for (var second = 0; second < 66; second += 3)
        {
            Server.Step(3);
            Peer.Ask<AchieveStatusListResponsePacket>(new AchieveStatusListRequest());
        }
        Assert.True(Clears().ContainsKey(tenHours));
    }

    [Fact]
    public void AccountAchievementIsCompletedOnceForAllCharacters()
    {
        const int aWeek = 2857, notBadAtAll = 75;
        running.Now += TimeSpan.FromDays(8);
        Deeds.Look(Player);
        Assert.False(Clears()[aWeek]);
        // Simulates another character of the same account, which has no achievements yet.
        Player.Character.Achievements = [];
        Player.Character.Unclaimed = [];
        Deeds.Look(Player);
        Assert.DoesNotContain(aWeek, Player.Character.Achievements);
        Assert.True(Clears()[aWeek]);
        // The achievement for completing many achievements counts all that are listed.
        Assert.Equal((long)Clears().Keys.Count(no => Tables.achievementData.Find(no)!.hide != AchievementElement.NeverListed), Progress(notBadAtAll));
    }

    [Fact]
    public void RepeatedSitMessagesCountAsOneGestureForAchievement()
    {
        const int bench = 35, sit = 6, end = 0;
        Show(sit, sit, sit, end);
        Assert.Equal(1, Progress(bench));
        Show(sit, end, end);
        Assert.Equal(2, Progress(bench));

        void Show(params int[] gestures) => Array.ForEach(gestures, no => Peer.Send(new EmotionRequest(no, is_loop: true, 0)));
    }

    [Fact]
    public void AchievementCanBeCompletedInstantlyWithItem()
    {
        const int shortCut = 6028001, wave = 33, dance = 34, fiftyThings = 64, lantern = 2831, snowLantern = 6037208;
        Assert.Equal(GAMEAPIRESULT_TOO_LOW_COSTITEM, Cut(wave));
        Give(shortCut, 4);
        Assert.Equal((GAMEAPIRESULT_INVAILD_STATE, GAMEAPIRESULT_INVAILD_STATE), (Cut(TenCandles), Cut(fiftyThings)));
        Assert.Equal((GAMEAPIRESULT_OK, 3, false), (Cut(wave), Count(shortCut), Clears()[wave]));
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Cut(wave));

        // Players can complete an achievement at once with items called short cuts. If the achievement is half complete, it costs half as
        // many of them.
        Deeds.Note(Player, AchieveType.EmotionPlay, 5, 5);
        Assert.Equal((GAMEAPIRESULT_OK, 2), (Cut(dance), Count(shortCut)));

        Deeds.Note(Player, AchieveType.OverallSubjugate, count: 500);
        Player.Bag.Take(In(InventoryType.BAG).Find(item => item.No == shortCut)!, 1);
        Assert.Equal((GAMEAPIRESULT_TOO_LOW_COSTITEM, 0), (Fetch(lantern).result, Count(snowLantern, InventoryType.MYROOM_FURNITURE)));
        Give(shortCut, 1);
        Assert.Equal((GAMEAPIRESULT_OK, 1, 0), (Fetch(lantern).result, Count(snowLantern, InventoryType.MYROOM_FURNITURE), Count(shortCut)));

        ServerApiResult Cut(int deed) => Peer.Ask<AchieveClearOpenItemResponse>(new AchieveClearOpenItemRequest(deed)).result;
    }

    [Fact]
    public void AchievementGivesTemporaryStatusBonus()
    {
        const int bench = 35;
        Deeds.Note(Player, AchieveType.EmotionPlay, 6, 3);
        Assert.True(Clears().ContainsKey(bench));
        Crash();
        Assert.Equal((2, 1800), (Player.Bonuses.addStr, Math.Round(Rest())));
        running.Now += TimeSpan.FromMinutes(31);
        Player.Recalculate();
        Assert.Equal((0, 0), (Player.Bonuses.addStr, Rest()));

        float Rest() => Peer.Ask<CharSpecialBonusInfoResponsePacket>(new CharSpecialBonusInfoRequest()).info.statusup_rest_sec;
    }

    [Fact]
    public void FavouriteAchievementCategoriesAreSavedUpToLimit()
    {
        var categories = Tables.achievementData.FindAll(deed => deed.categoryNo > 0).Select(deed => deed.categoryNo).Distinct().ToArray();
        var most = Tables.constData.achieveFavoriteMax;
        Assert.All(categories[..most], no => Assert.Equal(GAMEAPIRESULT_OK, Mark(no)));
        Assert.Equal((GAMEAPIRESULT_TOO_MANY_AMOUNT, GAMEAPIRESULT_INVAILD_PARAMETER), (Mark(categories[most]), Mark(0)));
        // Quest categories are marked as favourites separately, and do not count towards the limit for achievements.
        var quests = Tables.questData.FindAll(quest => quest.categoryName.Length > 0)[0].categoryNo;
        Assert.Equal(GAMEAPIRESULT_OK, Mark(quests));
        Assert.Equal(GAMEAPIRESULT_OK, Peer.Ask<AchievCategoryFavoriteRegistCancelResponsePacket>(new AchievCategoryFavoriteRegistCacncelRequest(categories[0])).result);
        Crash();
        Assert.Equal([.. categories[1..most], quests], Peer.Ask<AchievCategoryFavoriteListResponsePacket>(new AchievCategoryFavoriteListRequest())
            .achieve_category_favorite_infoS!.Select(info => info.achieveCategoryNo));

        ServerApiResult Mark(int no) => Peer.Ask<AchievCategoryFavoriteRegistResponsePacket>(new AchievCategoryFavoriteRegistRequest(no)).result;
    }

    [Fact]
    public void FinestGearReachesHighestGearRank()
    {
        Player.Character.Job = 52;
        Player.Character.Level = 30;
        // The finest piece for each place. Where there are several places, the finest pieces that differ.
        int[] finest = [6038531, 3062122, 3010028, 3020018, 3030018, 3062132, 3062141, 3040308, 3040310, 3040309, 3040303, 3062103, 3062102, 3062113,
            3062112, 3040311, 3040307, 3040312];
        foreach (var no in finest)
            Peer.Ask<EquipPutOnResponsePacket>(new EquipPutOnRequestPacket(Give(no, 1), EquipPutOnRequestPacket.EquipPoint.Auto, 0));
        Assert.Equal(finest.Order(), Player.Character.Worn.Values.Select(uid => Server.Items.Find(Player.Character, uid)!.No).Order());
        Assert.Equal(Tables.achievementData.FindAll(deed => deed.kind == AchieveType.ReachedEquipRank).Max(deed => deed.denominatorValue), (long)Player.Status.equipRank);
    }

    [Fact]
    public void EveryAchievementCanBeCompleted()
    {
        Assert.Empty(Tables.achievementData.FindAll(deed => !CanBeDone(deed)).Select(Server.Named));
        Assert.All(Tables.achieveQuotaData.elements, quota =>
            Assert.True(Tables.achievementData.FindAll(deed => deed.achieveGroupNo == quota.groupNo).Count >= quota.clearCount,
                $"Group {quota.groupNo} has fewer deeds than the {quota.clearCount} that its reward asks for."));
    }

    bool CanBeDone(AchievementElement deed) => deed.kind switch
    {
        AchieveType.SystemFlag when Enum.IsDefined((DeedFlag)deed.targets.First()) => deed.denominatorValue > 0,
        // Achievements that the server completes itself: the arrival of a new character, and the first pet.
        AchieveType.SystemFlag => deed.achive_no == Tables.constData.tutorialClearAchieveNo || deed.achive_no == Tables.constData.firstPetAchieveNo,
        AchieveType.OverallSubjugate or AchieveType.OverallDead or AchieveType.ItemBuy or AchieveType.Money or AchieveType.LearnSkill
            or AchieveType.ChangeAvatar or AchieveType.ChangeEquip or AchieveType.StatusEdit or AchieveType.CrystalCase or AchieveType.ElementCase
            or AchieveType.AccountCreatingElapsedDays or AchieveType.TotalPlayTime or AchieveType.ReachedEquipRank or AchieveType.ReachedWeaponRank
            or AchieveType.ReachedArmorRank => deed.denominatorValue > 0,
        // If the achievement has no target, any battle or dungeon counts.
        AchieveType.ChallengeDungeonClear or AchieveType.TechnicalBattle or AchieveType.DefenceBattleClear when !deed.targets.Any() => deed.denominatorValue > 0,
        AchieveType.DirectClearOnly => deed.canFoceClear,
        AchieveType.ReachStatus => deed.value[0].Split('&').Length == 5,
        AchieveType.FriendCount => deed.denominatorValue is > 0 and <= 100,
        AchieveType.GuildMemberCount => deed.denominatorValue > 0 && deed.denominatorValue <= Tables.constData.guildDefaultMaxMember,
        AchieveType.LevelArrival => Tables.levelData.Find((int)deed.denominatorValue, Server.Now.DateTime) is not null,
        AchieveType.OverallAchive => Tables.achievementData.FindAll(other => other.hide == AchievementElement.Listed && other != deed).Count >= deed.denominatorValue,
        _ => deed.targets.Any() && deed.targets.All(no => deed.kind switch
        {
            AchieveType.SpecificSubjugate or AchieveType.SpecificSubjugateMulti =>
                deed.denominatorValue > 0 && Tables.fieldMonsterData.values.Any(home => home.monster_no == no),
            AchieveType.MapArrival => Tables.fieldData.Find(no) is not null,
            AchieveType.JobChange => Tables.jobData.FindAll(job => job.id == no).Count > 0,
            AchieveType.NpcTalk => Tables.npcData.Find(no) is not null,
            AchieveType.EmotionPlay => Tables.emotionData.values.Any(emotion => emotion.emotion_no == no && emotion.iconPath.Length > 0),
            AchieveType.ItemUse => Tables.itemData.Find(no) is { itemKind: ItemElement.NewItemKind.USE },
            AchieveType.ItemCreate => Tables.clientRecipesData.Find(no) is not null,
            AchieveType.ChallengeDungeonClear => Tables.challeDungeonData.Find(no) is not null,
            AchieveType.DefenceBattleClear => Tables.defenseData.Find(no) is not null,
            AchieveType.TechnicalBattle => Tables.technicalBattleData.Find(no) is not null,
            AchieveType.QuestClear => Tables.questData.Find(no) is not null,
            AchieveType.MultipleTypesAchieve or AchieveType.GuildMemberClearCount => Tables.achievementData.Find(no) is not null,
            _ => false,
        }),
    };

    int Coins => Server.Accounts.Of(Player.Character).GivenCoins;

    void Talk(int person) => Peer.Ask<AchieveEventResponsePacket>(new AchieveEventRequest(AchieveEvent.NPC_TALK, person));

    AchieveGainResponsePacket Fetch(int deed) => Peer.Ask<AchieveGainResponsePacket>(new AchieveGainRequest(deed));

    Dictionary<int, bool> Clears() =>
        Peer.Ask<AchieveClearListResponsePacket>(new AchieveClearListRequest(0)).clear_achieveS!.ToDictionary(clear => clear.achive_no, clear => clear.gained);

    long Progress(int deed) => Peer.Ask<AchieveStatusListResponsePacket>(new AchieveStatusListRequest()).dataS!.First(status => status.achive_no == deed).value_a;
}
