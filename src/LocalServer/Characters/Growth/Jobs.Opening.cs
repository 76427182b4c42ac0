/*
 * Answers two commands that open a job: one charges the job's listed price, the other a single
 * stone. RegisterOpening binds both to OnOpening, which checks the request, runs Open or
 * OpenWithStone and sends the result back. Both end in Pay, which takes the price and marks the
 * job's record as open. The character's current job stays as it is.
 */
using static ServerApiResult;

namespace LocalServer;

// Later jobs are closed until a character has what they ask for, or a stone that opens them all the same.
public partial class Jobs
{
    void RegisterOpening()
    {
        OnOpening("LiberationJob", Open);
        OnOpening("LiberationJob_stone", OpenWithStone);
    }

    void OnOpening(string command, Func<Player, JobElement, ServerApiResult> open) => OnCommand(command, (session, args) =>
    {
        // Exactly one argument is accepted, the number of a job above rank 0 that is still closed.
        // Anything else gets GAMEAPIRESULT_INVAILD_PARAMETER without calling open.
        var result = session.Player is { } player && args is [var no] && int.TryParse(no, out var job)
            && Find(job) is { jobRank: > 0 } closed && !IsOpen(player.Character, job) ? open(player, closed) : GAMEAPIRESULT_INVAILD_PARAMETER;
        session.SendCommand(command, (int)result);
        // OK can only come from open, which needs a player, so Player is not null here.
        if (result == GAMEAPIRESULT_OK)
            session.Player!.ShowStatus();
        return null;
    });

    /// <summary>Opens a later job for what it costs; for a first job this opens all that grow out of it.</summary>
    ServerApiResult Open(Player player, JobElement job)
    {
        var (character, isFirst) = (player.Character, job.jobRank == 1);
        var setting = Tables.secondFeatureSettingData.Find(job.id);
        if (!IsInReach(character, job))
            return GAMEAPIRESULT_INVAILD_STATE;
        // A first job takes its level from jobData, even if it has a setting. A later job without
        // a setting needs int.MaxValue and so is refused here.
        if (character.Level < (isFirst ? Tables.jobData.job2thChangeLv : setting?.unlockLevel ?? int.MaxValue))
            return GAMEAPIRESULT_TOO_LOW_LV;
        var experience = isFirst ? Tables.constData.GetValue("SecondJobChangeNeedJEXP", 0) : 0;
        if (character.JobExp < experience)
            return GAMEAPIRESULT_BUFFEX_TOO_LOW_JEXP;
        // Unlike the stone, this way also demands that the skills of each required job are
        // complete.
        if (setting is not null && !setting.needMasterJobIDList.TrueForAll(before => IsOpen(character, before) && Server.Skills.IsComplete(character, before)))
            return GAMEAPIRESULT_INVAILD_STATE;
        return Pay(player, job, setting?.unlockItemDict ?? [], experience);
    }

    /// <summary>The jobs that lead to it are opened first, by stones of their own.</summary>
    ServerApiResult OpenWithStone(Player player, JobElement job) =>
        Tables.secondFeatureSettingData.Find(job.id) is not { IsStoneUnlockOk: true, forceUnlockItemNo: > 0 and var stone } setting || !IsInReach(player.Character, job)
            || !setting.needMasterJobIDList.TrueForAll(before => IsOpen(player.Character, before))
            ? GAMEAPIRESULT_INVAILD_STATE
            : Pay(player, job, new() { [stone] = 1 }, experience: 0);

    /// <summary>
    /// Collects the piles for all items before changing anything, so a shortage leaves the
    /// character untouched. Needing 5 with piles of 3 and 1 stops at 4 &lt; 5. With no items
    /// listed, only experience is charged.
    /// </summary>
    ServerApiResult Pay(Player player, JobElement job, Dictionary<int, int> things, int experience)
    {
        var (character, parts) = (player.Character, new List<(Item pile, int count)>());
        foreach (var (no, count) in things)
        {
            var piles = player.Bag.Free(no);
            if (piles.Sum(pile => pile.Count) < count)
                return GAMEAPIRESULT_TOO_LOW_COSTITEM;
            parts.AddRange(Bag.Part(piles, count));
        }
        // A null from Trade makes the whole step count as failed, and Pay returns
        // GAMEAPIRESULT_FAIL.
        var isDone = Server.Database.Try(() =>
        {
            character.JobExp -= experience;
            Record(character, job.id).IsOpen = true;
            Server.Characters.Save(character);
            return player.Bag.Trade(parts, []) is not null;
        });
        if (!isDone)
            return GAMEAPIRESULT_FAIL;
        foreach (var no in things.Keys)
            Quests.CountItem(player, no);
        return GAMEAPIRESULT_OK;
    }
}
