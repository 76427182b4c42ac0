/*
 * Answers requests to list, change and open jobs and to store a master skill for them. The job
 * being played lives in character.Job and character.JobExp, while character.Jobs keeps a record
 * per job number with its experience, opening and master skill. Change moves experience between
 * the two, so the current job's record may lag behind until the character leaves it. Check has to
 * pass before Change, which does not judge by itself whether the change is allowed. Open serves
 * the LiberationJob command and takes its price from the bag.
 */
using static ServerApiResult;

namespace LocalServer;

/// <summary>Lets characters change their job, and keeps what they had reached in the one before.</summary>
public sealed class Jobs : Feature
{
    public Jobs(Server server) : base(server)
    {
        OnPlayer<JobStrageRequest>((player, _) => player.Session.Send(new JobStrageRespons { infoS = OpenTo(player.Character) }));
        OnPlayer<JobChangeRequest>((player, request) =>
        {
            var result = Check(player.Character, request.job_no);
            var takeOff = result == GAMEAPIRESULT_OK ? Change(player.Character, request.job_no) : 0;
            player.Session.Send(new JobChangeRespons { result = result, takeOff = takeOff });
            if (result != GAMEAPIRESULT_OK)
                return;
            player.ShowStatus();
            if (takeOff > 0)
                player.Field.Show(player, player, Looks.Changed(player));
            Deeds.Note(player, AchieveType.JobChange, request.job_no);
        });
        OnPlayer<JobModifyRequest>((player, request) => player.Session.Send(new JobModifyResponse { result = Keep(player.Character, request) }));
        // The command answers with a single number, the result code. No player, a wrong number of
        // arguments or text that is no integer gives GAMEAPIRESULT_INVAILD_PARAMETER.
        OnCommand("LiberationJob", (session, args) =>
            [(int)(session.Player is { } player && args is [var no] && int.TryParse(no, out var job) ? Open(player, job) : GAMEAPIRESULT_INVAILD_PARAMETER)]);
    }

    GlobalResources Tables => Server.Tables;

    /// <summary>
    /// The current job's experience is read from the character, because its record is only brought
    /// up to date when the job is left.
    /// </summary>
    JobStrageRespons.JobStrageInfo[] OpenTo(Character character) => [.. character.Jobs.Where(job => job.Value.IsOpen).Select(job => new JobStrageRespons.JobStrageInfo
    {
        job_no = job.Key,
        job_exp = job.Key == character.Job ? character.JobExp : job.Value.Exp,
        master_skillitem_no = job.Value.MasterSkill,
    })];

    ServerApiResult Check(Character character, int no)
    {
        if (Find(no) is not { } target || Find(character.Job) is not { } current || no == character.Job)
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        // Matters only if the two jobs have different group numbers. Level reJobChangeLv itself
        // still counts as low enough.
        var mayLeaveItsLine = current.jobRank == 0 || target.jobRank == 7 || character.Level <= Tables.constData.reJobChangeLv;
        if (!JobChangeUtil.CheckJobRankChange(current, target) || current.jobGroupNo != target.jobGroupNo && !mayLeaveItsLine)
            return GAMEAPIRESULT_INVAILD_STATE;
        // An open job needs no further level test. One that is not open can be entered only up to
        // rank 1, and only from firstJobChangeLevel on.
        if (IsOpen(character, no))
            return GAMEAPIRESULT_OK;
        return target.jobRank > 1 ? GAMEAPIRESULT_INVAILD_STATE
            : character.Level < Tables.constData.firstJobChangeLevel ? GAMEAPIRESULT_TOO_LOW_LV
            : GAMEAPIRESULT_OK;
    }

    /// <summary>Changes the job and tells how much the new one cannot wear.</summary>
    int Change(Character character, int no)
    {
        // What was gathered on the way to the first job goes into that.
        var gathered = Find(character.Job) is { jobRank: 0 } ? character.JobExp : 0;
        // Leaving a rank 0 job with 500 experience stores 0 for it and adds 500 to the new job.
        // Leaving a later job with 800 stores 800, and the new job continues with what its own
        // record holds.
        Record(character, character.Job).Exp = character.JobExp - gathered;
        (character.Job, character.JobExp) = (no, Record(character, no).Exp + gathered);
        // Runs after character.Job has been set, so Equipping.Refuse is given a character who
        // already has the new job. The array is filled before anything is removed, so its length
        // remains the number taken off.
        var unfit = character.Worn.Where(worn => Server.Items.Find(character, worn.Value) is { } item
            && Tables.itemData.Find(item.No) is { } kind && Equipping.Refuse(character, item, kind, Server) is not null).ToArray();
        foreach (var (slot, _) in unfit)
            character.Worn.Remove(slot);
        Server.Characters.Save(character);
        return unfit.Length;
    }

    /// <summary>Opens a later job for what it costs; for a first job this opens all that grow out of it.</summary>
    ServerApiResult Open(Player player, int no)
    {
        var character = player.Character;
        if (Find(no) is not { jobRank: > 0 } job || IsOpen(character, no))
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        var setting = Tables.secondFeatureSettingData.Find(no);
        // A rank 1 job needs the lowest unlock level among the rank 2 jobs, any other job its own.
        // Without a setting the limit becomes int.MaxValue, which keeps the job closed.
        if (character.Level < (job.jobRank == 1 ? LevelOfRank(2) : setting?.unlockLevel ?? int.MaxValue))
            return GAMEAPIRESULT_TOO_LOW_LV;
        if (job.jobRank == 1 && character.JobExp < Tables.constData.GetValue("SecondJobChangeNeedJEXP", 0))
            return GAMEAPIRESULT_BUFFEX_TOO_LOW_JEXP;
        if (setting is not null && !setting.needMasterJobIDList.TrueForAll(before => IsOpen(character, before)))
            return GAMEAPIRESULT_INVAILD_STATE;
        var bag = Server.Items.In((int)InventoryType.BAG, character);
        var price = setting?.unlockItemDict ?? [];
        // Adds up all piles of an item number, since the price may be spread over several. Nothing
        // has been taken yet, so a refusal here leaves the bag as it was.
        if (price.Any(part => bag.Where(item => item.No == part.Key).Sum(item => item.Count) < part.Value))
            return GAMEAPIRESULT_TOO_LOW_COSTITEM;
        Server.Database.Together(() =>
        {
            foreach (var (item, count) in price)
                Pay(player, bag.FindAll(pile => pile.No == item), count);
            Record(character, no).IsOpen = true;
            Server.Characters.Save(character);
        });
        return GAMEAPIRESULT_OK;
    }

    static void Pay(Player player, List<Item> piles, int count)
    {
        foreach (var pile in piles)
        {
            // For a count of 5 and piles of 3 and 4, this takes 3 and then 2; further piles give a
            // part of 0 and are left alone. The caller has already checked that the piles suffice.
            var part = Math.Min(pile.Count, count);
            count -= part;
            if (part > 0)
                player.Bag.Take(pile, part);
        }
    }

    ServerApiResult Keep(Character character, JobModifyRequest request)
    {
        // A skill number of 0 skips the test for a learned skill and is stored like any other.
        if (!IsOpen(character, request.job_no) || request.master_skillitem_no > 0 && !Server.Skills.HasLearned(character, request.master_skillitem_no))
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        Record(character, request.job_no).MasterSkill = request.master_skillitem_no;
        Server.Characters.Save(character);
        return GAMEAPIRESULT_OK;
    }

    int LevelOfRank(int rank) => Tables.jobData.FindAll(job => job.jobRank == rank)
        .Select(job => Tables.secondFeatureSettingData.Find(job.id)?.unlockLevel ?? int.MaxValue).DefaultIfEmpty(int.MaxValue).Min();

    JobElement? Find(int no) => Tables.jobData.FindAll(job => job.id == no).FirstOrDefault();

    static bool IsOpen(Character character, int no) => character.Jobs.TryGetValue(no, out var job) && job.IsOpen;

    /// <summary>
    /// Adds a new record if there is none, so callers can write to the result at once. Use IsOpen
    /// for a mere question, as it leaves character.Jobs unchanged.
    /// </summary>
    static JobRecord Record(Character character, int no)
    {
        if (!character.Jobs.TryGetValue(no, out var job))
            character.Jobs[no] = job = new();
        return job;
    }
}
