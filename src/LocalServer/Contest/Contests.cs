/*
 * Runs costume contests from entry to prize, with the calendar table deciding which contest is
 * current and which are past. The constructor connects the requests of players to Enter, Vote,
 * Show and Rows, which work on the stored entries. Ranking is the common order behind the lists,
 * the winners' marks and the prizes. Once a contest has ended, PayRewards, called by the world's
 * Due event, goes through its ranking and lets Pay reward each entry that has not been rewarded
 * yet. Contest ID 0 means "no such contest" throughout.
 */
using static EquipListResponsePacket;
using static ServerApiResult;

namespace LocalServer;

/// <summary>
/// Costume contests: players show their outfits and like those of others. The ranking of a past contest can still be viewed.
/// </summary>
public sealed class Contests : Feature
{
    /// <summary>
    /// Upper limit for the rows of one reply, however many the client asks for.
    /// </summary>
    const int MostRows = 100;

    /// <summary>Number of top entries that are shown as winners until the next contest ends.</summary>
    const int Medals = 10;

    readonly NumberedRecords<ContestEntry> _entries;
    (int Contest, int[] Characters) _winners = (0, []);

    public Contests(Server server) : base(server)
    {
        _entries = new(server.Database, "contest_entries");
        server.World.Due += PayRewards;
        // A deleted character passes its rank, and the prize for it, to the next character. Rankings whose prizes were already given stay
        // unchanged.
        server.Get<CharacterDesk>().Deleting += character =>
        {
            // The matches are copied into an array first, because removing entries while the query
            // still runs over them could break the enumeration.
            foreach (var entry in _entries.All.Where(entry => entry.Character == character.No && !entry.IsRewarded).ToArray())
                _entries.Remove(entry);
        };
        OnPlayer<AvatarNiceRankingEntryRequest>((player, _) => player.Session.Send(Enter(player.Character)));
        OnPlayer<AvatarNiceVoteRequest>((player, request) => Answer<AvatarNiceVoteResponse>(player, Vote(player.Character, request.characterNo)));
        // Likes are stored by account, so this is also true if another character of the same
        // account gave the like.
        OnPlayer<AvatarNiceIsVoteCheckRequest>((player, request) => player.Session.Send(new AvatarNiceIsVoteCheckResponse
        {
            isVote = Find(Running, request.characterNo)?.Votes.ContainsKey(player.Character.Account) is true,
        }));
        // A 0 in the request stands for the current contest or for the player's own character.
        OnPlayer<AvatarNiceGetEntryStatusRequest>((player, request) => player.Session.Send(new AvatarNiceGetEntryStatusResponse
        {
            data = Show(Find(request.rankingId == 0 ? Running : request.rankingId, request.characterNo == 0 ? player.Character.No : request.characterNo)),
        }));
        OnPlayer<AvatarNiceRankingRequestPacket>((player, request) =>
        {
            // Without a matching contest this is 0. Enter refuses that ID, so no entry carries it
            // and the reply has no rows.
            var contest = request.isLast ? Past(1) : Running;
            player.Session.Send(new AvatarNiceRankingResponse { rankingId = contest, dataS = Rows(contest, request.startIndex, request.dataCount) });
        });
        OnPlayer<AvatarNiceRankingV2RequestPacket>((player, request) =>
        {
            var contest = request.isLast ? Past(1) : Running;
            player.Session.Send(new AvatarNiceRankingV2Response { rankingId = contest, dataS = Rows(contest, request.startIndex, request.dataCount) });
        });
        OnPlayer<AvatarNicePastRankingRequestPacket>((player, request) => player.Session.Send(Past(request.pastNum) is not 0 and var contest
            ? new AvatarNicePastRankingResponse { result = GAMEAPIRESULT_OK, rankingId = contest, dataS = Rows(contest, request.startIndex, request.dataCount) }
            : new AvatarNicePastRankingResponse { result = GAMEAPIRESULT_AVATAR_NICE_NOT_FOUND_TIME_TABLE }));
    }

    /// <summary>Rank among the winners of the last contest; 0 for all others.</summary>
    public int LastRank(Character character)
    {
        // The winners are kept until another contest becomes the last one, so that the entries are
        // not sorted on each call. Entries without likes are left out here, although PayRewards
        // gives them a rank and possibly a prize.
        if (_winners.Contest != Past(1))
            _winners = (Past(1), [.. Ranking(Past(1)).Where(entry => entry.Votes.Count > 0).Take(Medals).Select(entry => entry.Character)]);
        // IndexOf returns -1 for a character that is not among the winners, which becomes 0; the
        // first winner becomes 1.
        return Array.IndexOf(_winners.Characters, character.No) + 1;
    }

    DateTime Now => Server.EventTime.Now;

    AvatarNiceRankingTimeTableData Calendar => Server.Tables.avatarNiceRankingTimeTableData;

    /// <summary>ID of the current contest; 0 if there is none.</summary>
    int Running => Calendar.FindFromTime(Now)?.rankingID ?? 0;

    /// <summary>File name under which a character may upload the picture of its outfit.</summary>
    public string? PictureNameOf(Character character) =>
        Find(Running, character.No) is { } entry ? AvatarNiceEntryData.PictureName(entry.Contest, entry.Number) : null;

    /// <summary>
    /// Counts backwards from the contest that ended last: 1 is that one, 2 the one before it. Steps
    /// below 1 or beyond the oldest contest give 0.
    /// </summary>
    int Past(int steps) => Calendar.FindPastFromTime(Now).OrderByDescending(contest => contest.endDate).ElementAtOrDefault(steps - 1)?.rankingID ?? 0;

    /// <summary>
    /// There is one entry at most per character and contest, because Enter reuses the one found
    /// here.
    /// </summary>
    ContestEntry? Find(int contest, int character) => _entries.All.FirstOrDefault(entry => entry.Contest == contest && entry.Character == character);

    /// <summary>Entries of a contest, most likes first. Of two entries with equal likes, the earlier one is first.</summary>
    ContestEntry[] Ranking(int contest) =>
        [.. _entries.All.Where(entry => entry.Contest == contest).OrderByDescending(entry => entry.Votes.Count).ThenBy(entry => entry.Number)];

    AvatarNiceRankingEntryResponse Enter(Character character)
    {
        // The pattern fails for 0 and otherwise binds the ID of the running contest.
        if (Running is not (not 0 and var contest))
            return new() { result = GAMEAPIRESULT_AVATAR_NICE_NOT_FOUND_TIME_TABLE };
        if (character.Level < Server.Tables.constData.contestEntryLevel)
            return new() { result = GAMEAPIRESULT_TOO_LOW_LV };
        // Entering again with another costume keeps the entry's ID and all likes.
        var known = Find(contest, character.No);
        // A new entry gets the highest number of its contest plus 1. With 1, 2 and 4 in use the
        // next is 5; in a contest without entries DefaultIfEmpty supplies 0, so the first is 1.
        var entry = known ?? new()
        {
            Contest = contest, Character = character.No,
            Number = _entries.All.Where(other => other.Contest == contest).Select(other => other.Number).DefaultIfEmpty().Max() + 1,
        };
        // From here on the look is copied into new and known entries alike. Later changes to the
        // character don't show in the contest until it enters again.
        entry.Name = character.Name;
        entry.Sex = character.Sex;
        entry.Face = character.Face;
        entry.Hair = character.Hair;
        entry.HairColor = character.HairColor;
        entry.SkinColor = character.SkinColor;
        // A new array, so that body parts which are no longer covered return to 0 when a character
        // enters again.
        entry.Equipment = new int[(int)EquipParts.Max];
        foreach (var (place, uid) in character.Worn)
            entry.Equipment[(int)place] = Server.Items.Find(character, uid)?.No ?? 0;
        entry.Costume = Costumes.Shown(character, Server);
        if (known is null)
            _entries.Add(entry);
        else
            _entries.Save(entry);
        return new() { result = GAMEAPIRESULT_OK, rankingId = contest, entryNo = entry.Number };
    }

    ServerApiResult Vote(Character voter, int characterNo)
    {
        if (Running is not (not 0 and var contest))
            return GAMEAPIRESULT_AVATAR_NICE_NOT_FOUND_TIME_TABLE;
        if (voter.Level < Server.Tables.constData.contestVoteLevel)
            return GAMEAPIRESULT_TOO_LOW_LV;
        // The character is needed besides its entry, to compare the accounts and to count the like
        // for it below.
        if (Find(contest, characterNo) is not { } entry || Server.Characters.Find(characterNo) is not { } character)
            return GAMEAPIRESULT_AVATAR_NICE_NOT_FOUND_ENTRY_INFO;
        // Compares accounts instead of characters, so players cannot like their own other
        // characters.
        if (character.Account == voter.Account)
            return GAMEAPIRESULT_AVATAR_NICE_NOT_VOTE_SAME_ACCOUNT_NO;
        // Checks and records in one step: if the account has already liked this entry, TryAdd
        // changes nothing and returns false. Likes for other entries of the contest remain
        // possible.
        if (!entry.Votes.TryAdd(voter.Account, voter.No))
            return GAMEAPIRESULT_AVATAR_NICE_ALREADY_VOTE;
        _entries.Save(entry);
        Server.Get<Rankings>().Count(character, TotalRankingElement.RankingType.AvatarRanking);
        return GAMEAPIRESULT_OK;
    }

    /// <summary>
    /// Ranks are assigned before rows are skipped, so a page with start 20 begins at rank 21.
    /// </summary>
    AvatarNiceRanking[] Rows(int contest, int start, int count) =>
        [.. Ranking(contest).Select((entry, at) => (entry, rank: at + 1)).Skip(start).Take(Math.Min(count, MostRows)).Select(row => new AvatarNiceRanking
        {
            entryNo = row.entry.Number, characterNo = row.entry.Character, characterName = NameOf(row.entry),
            genderTypeNo = row.entry.Sex, faceTypeNo = row.entry.Face, hairTypeNo = row.entry.Hair, hairColorNo = row.entry.HairColor, bodyColorNo = row.entry.SkinColor,
            equipItemNoS = row.entry.Equipment, avatarItemNoS = row.entry.Costume, rankingPoint = row.entry.Votes.Count, rankingRank = row.rank,
        })];

    /// <summary>
    /// Prefers the present name, so a renamed character appears under its new one; the stored name
    /// serves once the character is gone.
    /// </summary>
    string NameOf(ContestEntry entry) => Server.Characters.Find(entry.Character)?.Name ?? entry.Name;

    AvatarNiceEntryData Show(ContestEntry? entry) => entry is null ? new() : new()
    {
        isEntry = true, rankingId = entry.Contest, entryNo = entry.Number, characterNo = entry.Character, characterName = NameOf(entry),
        genderTypeNo = entry.Sex, faceTypeNo = entry.Face, hairTypeNo = entry.Hair, hairColorNo = entry.HairColor, bodyColorNo = entry.SkinColor,
        equipItemNoS = entry.Equipment, avatarItemNoS = entry.Costume, nicePoint = entry.Votes.Count, votedCharacterNoS = [.. entry.Votes.Values],
    };

    // Prizes of contests.

    // Each reward letter is saved together with the note that the prize was given. So nobody receives it twice, even if the server is
    // stopped in between.
    void PayRewards()
    {
        // Distinct leaves each contest once, however many of its entries are unpaid, and the array
        // is complete before Pay starts to change them.
        foreach (var contest in _entries.All.Where(entry => !entry.IsRewarded).Select(entry => entry.Contest).Distinct().ToArray())
        {
            // Skips contests that are missing from the calendar or have not ended. Their entries
            // stay unpaid and are looked at again in the next run.
            if (Calendar.Find(contest) is not { } ended || ended.endDate >= Now)
                continue;
            var rank = 0;
            foreach (var entry in Ranking(contest))
            {
                // Counts rewarded entries as well, so that the others keep their true rank if an
                // earlier run was interrupted.
                rank++;
                if (!entry.IsRewarded)
                    Pay(entry, rank, ended);
            }
            // Updates the appearance of all players, because the winners now wear a mark.
            foreach (var player in Server.World.Players)
                Looks.Renew(player);
        }
    }

    void Pay(ContestEntry entry, int rank, AvatarNiceRankingTimeTableElement contest) => Server.Database.Transact(() =>
    {
        // Both bounds are inclusive and ranges may overlap: with rows for ranks 1 to 3 and 1 to
        // 10, rank 2 receives the coins and items of both.
        var places = Server.Tables.avatarNiceRankingRewardData.Find(contest.rankingRewardTableID)
            .FindAll(reward => reward.reward_min_rank <= rank && rank <= reward.reward_max_rank);
        var coins = places.Sum(reward => reward.shopCoin);
        // Items with no count or without a row in the item table are dropped, so they neither
        // reach the letter nor count as a prize below.
        var things = places.SelectMany(reward => reward.items)
            .Where(item => item.count > 0 && Server.Tables.itemData.Find(item.itemNo) is not null)
            .Select(item => new Item { No = item.itemNo, Count = item.count, GotAt = Server.Now }).ToArray();
        if ((things.Length > 0 || coins > 0) && Server.Characters.Find(entry.Character) is { } winner)
        {
            Server.Get<Purse>().Give(winner, coins);
            var text = Texts.ContestPlace(rank);
            if (coins > 0)
                text += "\n" + Texts.ContestCoins(coins);
            if (things.Length > 0)
                text += "\n" + Texts.ContestThings;
            Server.Get<Letters>().Send(winner, Texts.ContestTitle, text + "\n\n" + Texts.TownSigns, things);
        }
        // Set even if there was nothing to give or the character no longer exists. Otherwise
        // PayRewards would pick up the contest again in each run.
        entry.IsRewarded = true;
        _entries.Save(entry);
    });
}
