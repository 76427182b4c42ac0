using static ServerApiResult;

namespace LocalServer;

/// <summary>Tells players which achievements they have completed, and gives the rewards.</summary>
public sealed class Deeds : Feature
{
    public Deeds(Server server) : base(server)
    {
        server.Get<Bonuses>().Add((character, sum) => DeedBoosts.AddTo(sum, character, server), passes: true);
        OnPlayer<AchieveClearListRequest>((player, request) =>
        {
            var character = player.Character;
            var isOwn = request.target_no == 0 || request.target_no == player.Character.No;
            Renew(player);
            if (server.Get<Guilds>().Of(character) is { } guild)
                GuildDeeds.Look(guild, server);
            player.Session.Send(new AchieveClearListResponsePacket
            {
                clear_achieveS = !isOwn ? [] : [.. character.Achievements.Select(no => new AchieveClearInfo
                {
                    achive_no = no, gained = !character.Unclaimed.Contains(no),
                }), .. DeedRules.MadeByOthers(character, server).Select(no => new AchieveClearInfo { achive_no = no, gained = true }), .. GuildDeeds.Clears(player)],
            });
        });
        OnPlayer<AchieveStatusListRequest>((player, _) =>
        {
            Renew(player);
            player.Session.Send(new AchieveStatusListResponsePacket
            {
                dataS = [.. server.Tables.achievementData.FindAll(deed => DeedRules.IsLeft(player.Character, deed, server))
                    .Select(deed => new AchieveStatus { achive_no = deed.achive_no, value_a = DeedRules.Progress(player, deed) })
                    .Concat(GuildDeeds.Statuses(player)).Where(status => status.value_a > 0)],
            });
        });
        OnPlayer<AchieveGainRequest>((player, request) =>
        {
            var reply = new AchieveGainResponsePacket { result = GAMEAPIRESULT_INVAILD_STATE };
            var isWaiting = player.Character.Unclaimed.Contains(request.achieve_no) || GuildDeeds.IsWaiting(player, request.achieve_no);
            var deed = isWaiting ? server.Tables.achievementData.Find(request.achieve_no) : null;
            Action? show = null;
            if (deed is not null)
                reply.result = DeedRewards.Pay(player, deed, out reply.gainInventoryType, out show);
            player.Session.Send(reply);
            if (reply.result == GAMEAPIRESULT_OK)
                show!();
        });
        OnPlayer<AchieveClearOpenItemRequest>((player, request) => Answer<AchieveClearOpenItemResponse>(player, Buy(player, request.achieve_no)));
        OnPlayer<AchieveClearCountAddRewardListRequest>((player, _) => player.Session.Send(new AchieveClearCountAddRewardListResponse
        {
            achieve_clear_count_add_reward_infoS = [.. player.Character.GroupRewards.Select(no =>
                new AchieveClearCountAddRewardListResponse.AchieveClearCountAddRewardInfo { rewardID = no, gainFlag = true })],
        }));
        OnPlayer<AchieveClearCountAddRewardGainRequest>((player, request) => player.Session.Send(new AchieveClearCountAddRewardGainResponse
        {
            result = server.Tables.achieveQuotaData.Find(request.reward_id) is { } quota ? DeedRewards.Pay(player, quota) : GAMEAPIRESULT_INVAILD_PARAMETER,
        }));
        OnPlayer<AchieveEventRequest>((player, request) =>
        {
            Answer<AchieveEventResponsePacket>(player, GAMEAPIRESULT_OK);
            if (request.ev == AchieveEvent.NPC_TALK && server.Tables.npcData.Find((int)request.param) is { } person && Keepers.IsNear(player, person))
                Note(player, AchieveType.NpcTalk, person.npcNo);
        });
    }

    /// <summary>Reports an event that may count towards achievements.</summary>
    /// <param name="player">Player who caused it.</param>
    /// <param name="kind">Kind of event.</param>
    /// <param name="what">ID of the monster, map or other target.</param>
    /// <param name="count">Number of times that it happened.</param>
    public static void Note(Player player, AchieveType kind, int what = 0, int count = 1)
    {
        var character = player.Character;
        var server = player.Session.Server;
        server.Get<Rankings>().Note(character, kind, what, count);
        Renew(player);
        var counting = server.Tables.achievementData.FindAll(deed => deed.kind == kind && DeedRules.IsLeft(character, deed, server) && DeedRules.Counts(deed, what)
            && DeedRules.IsItsTime(character, deed, server) && !DeedRules.WaitsForQuest(character, deed, server));
        foreach (var deed in counting)
            character.Slain[deed.achive_no] = character.Slain.GetValueOrDefault(deed.achive_no) + count;
        if (counting.Count > 0)
            server.Characters.Save(character);
        GuildDeeds.Note(player, kind, what, count);
        Look(player);
    }

    public static void Note(Player player, DeedFlag flag, int count = 1) => Note(player, AchieveType.SystemFlag, (int)flag, count);

    /// <summary>Reports that a player has fought other players, with any result.</summary>
    public static void NoteContest(Player player)
    {
        Note(player, DeedFlag.Contest);
        Note(player, DeedFlag.Fight);
    }

    public static void NoteKill(Player player, int monster)
    {
        foreach (var kind in (ReadOnlySpan<AchieveType>)[AchieveType.SpecificSubjugate, AchieveType.SpecificSubjugateMulti, AchieveType.OverallSubjugate])
            Note(player, kind, monster);
    }

    /// <summary>
    /// Completes all achievements whose conditions are met now. Searches again after each one, because it may complete another.
    /// </summary>
    public static void Look(Player player)
    {
        var server = player.Session.Server;
        bool isAnyNew;
        do
        {
            isAnyNew = false;
            foreach (var deed in server.Tables.achievementData.FindAll(deed => DeedRules.IsLeft(player.Character, deed, server) && DeedRules.IsMet(player, deed)))
                isAnyNew |= Clear(player, deed) == GAMEAPIRESULT_OK;
        }
        while (isAnyNew);
    }

    static void Renew(Player player)
    {
        var character = player.Character;
        var server = player.Session.Server;
        var last = character.DeedDay;
        var today = server.EventTime.Today;
        if (last == today)
            return;
        character.DeedDay = today;
        var returning = server.Tables.achievementData.FindAll(deed => DeedRules.Returns(deed, last, today));
        foreach (var deed in returning.Where(deed => character.Unclaimed.Contains(deed.achive_no)))
            PayLate(player, deed);
        foreach (var deed in returning.Where(deed => !character.Unclaimed.Contains(deed.achive_no)))
            Renew(character, deed, last);
        server.Characters.Save(character);
    }

    static void Renew(Character character, AchievementElement deed, DateOnly last)
    {
        var no = deed.achive_no;
        var own = new FormerDeed(last, character.Achievements.Contains(no), character.Slain.GetValueOrDefault(no));
        var (isMade, count) = (false, 0);
        if (character.FormerDeeds.Remove(no, out var former) && !DeedRules.Returns(deed, former.Day, character.DeedDay))
            (isMade, count) = (former.IsMade, former.Count);
        else
            character.FormerDeeds[no] = own;
        // Progress dated in the future was made while the clock was ahead. It counts for today.
        if (last > character.DeedDay)
            (isMade, count) = (isMade || own.IsMade, Math.Max(count, own.Count));
        character.Achievements = isMade ? [.. character.Achievements.Union([no])] : [.. character.Achievements.Except([no])];
        character.Slain.Remove(no);
        if (count > 0)
            character.Slain[no] = count;
    }

    // Rewards that were not claimed in time are given automatically. If they do not fit into the bag, they stay unclaimed, and the
    // achievement is only reset once they are claimed.
    static void PayLate(Player player, AchievementElement deed)
    {
        if (deed.rewardNeedCost || DeedRewards.Pay(player, deed, out var place, out var show) != GAMEAPIRESULT_OK)
        {
            player.Character.Overdue.Add(deed.achive_no);
            return;
        }
        player.Session.Server.Presence.Notify(player.Character.No, "notify_deed_paid", deed.achive_no);
        Hand(player, deed, place);
        show();
    }

    static ServerApiResult Buy(Player player, int no)
    {
        if (player.Session.Server.Tables.achievementData.Find(no) is not { } deed || !DeedRules.CanBeBought(player, deed))
            return GAMEAPIRESULT_INVAILD_STATE;
        var price = deed.ForceClearItemCount(DeedRules.Progress(player, deed));
        if (DeedRewards.Owned(player, deed) < price)
            return GAMEAPIRESULT_TOO_LOW_COSTITEM;
        var result = Clear(player, deed, price);
        if (result == GAMEAPIRESULT_OK)
            Look(player);
        return result;
    }

    // If there is no room for a reward that is given at once, the achievement stays incomplete until the next attempt.
    static ServerApiResult Clear(Player player, AchievementElement deed, int price = 0)
    {
        var character = player.Character;
        var server = player.Session.Server;
        if (!DeedRules.IsLeft(character, deed, server))
            return GAMEAPIRESULT_INVAILD_STATE;
        var place = InventoryType.BAG;
        Action? show = null;
        var result = GAMEAPIRESULT_OK;
        server.Database.TryTransact(() =>
        {
            player.Bag.Trade(DeedRewards.Price(player, deed, price), []);
            if (deed.isImmediate)
                result = DeedRewards.Pay(player, deed, out place, out show);
            if (result != GAMEAPIRESULT_OK)
                return false;
            character.Achievements = [.. character.Achievements, deed.achive_no];
            character.Slain.Remove(deed.achive_no);
            if (!deed.isImmediate)
                character.Unclaimed.Add(deed.achive_no);
            if (deed.isAccountAchieve && server.Accounts.Of(character) is var account && account.Achievements.Add(deed.achive_no))
                server.Accounts.Save(account);
            DeedBoosts.Give(character, deed, server);
            server.Characters.Save(character);
            return true;
        });
        if (result != GAMEAPIRESULT_OK)
            return result;
        server.Get<Rankings>().Count(character, TotalRankingElement.RankingType.AchievementClearCount, deed.achive_no);
        player.Session.Send(new AchieveNotifyResponsePacket { achive_no = deed.achive_no });
        if (deed.isImmediate)
            Hand(player, deed, place);
        show?.Invoke();
        return GAMEAPIRESULT_OK;
    }

    static void Hand(Player player, AchievementElement deed, InventoryType place)
    {
        foreach (var reward in deed.rewardItems.Where(reward => reward.item_no > 0))
        {
            for (var i = 0; i < reward.item_num; i++)
                player.Session.Send(new MobdropResponsePacket { item_no = reward.item_no, gainInventoryType = place });
        }
    }
}
