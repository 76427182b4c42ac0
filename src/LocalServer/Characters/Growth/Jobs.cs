using static EquipListResponsePacket;
using static ServerApiResult;

namespace LocalServer;

/// <summary>Lets characters change their job, and keeps their progress in each job.</summary>
public sealed class Jobs : Feature
{
    /// <summary>The <c>jobGroupNo</c> of the line of blades.</summary>
    const int Blades = 1;

    /// <summary>Additional attack of archers and mages against other players, as a fraction. Blades have more HP instead.</summary>
    const float BonusOnPlayers = 0.1f;

    public Jobs(Server server) : base(server)
    {
        server.Get<Bonuses>().Add((character, sum) =>
        {
            if (Tables.jobData.FindByJobID(character.Job) is { jobRank: > 0, jobGroupNo: not Blades })
                sum.addPlayerAtkRate += BonusOnPlayers;
        });
        OnPlayer<JobStrageRequest>((player, _) => player.Session.Send(new JobStrageRespons { infoS = OpenTo(player.Character) }));
        OnPlayer<JobChangeRequest>((player, request) =>
        {
            // Checks before the change whether the character has had the job before, because a new job comes with a weapon.
            var result = Equipping.MayChange(player) ? Check(player.Character, request.job_no) : GAMEAPIRESULT_INVAILD_STATE;
            var isNew = !player.Character.Jobs.ContainsKey(request.job_no);
            var takeOff = result == GAMEAPIRESULT_OK ? Change(player.Character, request.job_no) : 0;
            var isArmed = result == GAMEAPIRESULT_OK && Arm(player, isNew);
            player.Session.Send(new JobChangeRespons { result = result, takeOff = takeOff });
            if (result != GAMEAPIRESULT_OK)
                return;
            player.ShowStatus();
            if (takeOff > 0 || isArmed)
                player.Field.Show(player, player, Looks.Changed(player));
            Looks.Renew(player);
            Deeds.Note(player, AchieveType.JobChange, request.job_no);
        });
        OnPlayer<JobModifyRequest>((player, request) =>
            Answer<JobModifyResponse>(player, Master(player.Character, request.job_no, request.master_skillitem_no)));
        RegisterOpening();
    }

    GlobalResources Tables => Server.Tables;

    JobStrageRespons.JobStrageInfo[] OpenTo(Character character) => [.. character.Jobs.Where(job => job.Value.IsOpen).Select(job => new JobStrageRespons.JobStrageInfo
    {
        job_no = job.Key,
        job_exp = job.Key == character.Job ? character.JobExp : job.Value.Exp,
        master_skillitem_no = job.Value.MasterSkill,
        is_skill_complete = Server.Skills.IsComplete(character, job.Key),
    })];

    ServerApiResult Check(Character character, int no)
    {
        if (Find(no) is not { } target || no == character.Job)
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        if (!IsInReach(character, target))
            return GAMEAPIRESULT_INVAILD_STATE;
        if (IsOpen(character, no))
            return GAMEAPIRESULT_OK;
        return target.jobRank > 1 ? GAMEAPIRESULT_INVAILD_STATE
            : character.Level < Tables.constData.firstJobChangeLevel ? GAMEAPIRESULT_TOO_LOW_LV
            : GAMEAPIRESULT_OK;
    }

    /// <summary>
    /// Whether a character could change to a job once it is unlocked. Only low-level characters may change to a job of another branch.
    /// </summary>
    bool IsInReach(Character character, JobElement target) => Find(character.Job) is { } current
        && JobChangeUtil.CheckJobRankChange(current, target) && JobChangeUtil.FollowsOn(current, target)
        && (current.jobGroupNo == target.jobGroupNo || current.jobRank == 0 || target.jobRank == 7 || character.Level <= Tables.constData.reJobChangeLv);

    /// <summary>Changes the job, takes off equipment that the new job cannot wear, and returns the number of items taken off.</summary>
    int Change(Character character, int no)
    {
        var next = Record(character, no);
        Record(character, character.Job).Exp = character.JobExp;
        character.Job = no;
        character.JobExp = next.Exp;
        // Experience gained in jobs to which the character cannot return is added to the new job.
        foreach (var (left, record) in character.Jobs)
        {
            if (left == no || Find(left) is { } job && JobChangeUtil.CheckJobRankChange(Find(no)!, job))
                continue;
            // The number may have overflowed on an older server.
            character.AddJobExp((uint)record.Exp);
            record.Exp = 0;
        }
        var unfit = character.Worn.Where(worn => Server.Items.Find(character, worn.Value) is { } item
            && Tables.itemData.Find(item.No) is { } kind && Equipping.Refuse(character, item, kind, Server) is not null).ToArray();
        foreach (var (_, uid) in unfit)
            Equipping.TakeOff(character, uid);
        // Empties the left hand if the new job does not allow both weapons together: with a final job, they have to be of the same kind.
        var isLeftFreed = Equipping.FreeLeftHand(character, Server);
        Server.Characters.Save(character);
        return unfit.Length + (isLeftFreed ? 1 : 0);
    }

    /// <summary>
    /// Equips a character after a change to a basic job. A new job comes with a weapon for its skills; for a former job, the best weapon in
    /// the bag is equipped. A suitable weapon that is already in hand stays.
    /// </summary>
    bool Arm(Player player, bool isNew)
    {
        var character = player.Character;
        if (Find(character.Job) is not { jobRank: 1 } job || (int?)Equipping.Worn(character, EquipParts.Right, Server)?.itemsubKind == job.weaponCategory)
            return false;
        if (isNew && Tables.itemData.Find(Tables.jobExampleAvatarData.Find(job.id, character.Sex)?.avatarDisplay.rightweapon_id_org ?? 0) is { } usual
            && !InBag().Exists(item => item.No == usual.itemNo))
            player.Bag.Hand(usual);
        var isArmed = InBag().Select(item => (item, kind: Tables.itemData.Find(item.No)))
            .Where(own => (int?)own.kind?.itemsubKind == job.weaponCategory).OrderByDescending(own => own.kind!.equipLv).ThenByDescending(own => own.item.Level)
            .Any(own => Equipping.PutOn(character, EquipParts.Right, own.item.Uid, Server) is null);
        Server.Characters.Save(character);
        return isArmed;

        List<Item> InBag() => Server.Items.In((int)InventoryType.BAG, character);
    }

    /// <summary>Chooses the one skill that a character keeps from an advanced job that it has mastered.</summary>
    ServerApiResult Master(Character character, int job, int skill)
    {
        if (Find(job) is not { jobRank: 2 } || !IsOpen(character, job) || Tables.skillItemData.Find(skill, job) is not { isMasterRegist: 1 } chosen
            || !Tables.skillTreeNodeList.Find(job).Exists(node => Tables.skillItemData.CheckSameGroup(skill, node.skillItemNo, chosen.representLearnJobNo)))
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        if (!Server.Skills.IsComplete(character, job) || !Server.Skills.LearnedAs(character, job).Contains(skill))
            return GAMEAPIRESULT_INVAILD_STATE;
        Record(character, job).MasterSkill = skill;
        Server.Characters.Save(character);
        return GAMEAPIRESULT_OK;
    }

    JobElement? Find(int no) => Tables.jobData.FindAll(job => job.id == no).FirstOrDefault();

    static bool IsOpen(Character character, int no) => character.Jobs.TryGetValue(no, out var job) && job.IsOpen;

    static JobRecord Record(Character character, int no)
    {
        if (!character.Jobs.TryGetValue(no, out var job))
        {
            job = new();
            character.Jobs[no] = job;
        }
        return job;
    }

    // Advanced jobs are locked until a character meets their conditions, or uses a stone that unlocks them without conditions.

    void RegisterOpening()
    {
        OnOpening("LiberationJob", Open);
        OnOpening("LiberationJob_stone", OpenWithStone);
    }

    void OnOpening(string command, Func<Player, JobElement, ServerApiResult> open) => OnCommand(command, (session, args) =>
    {
        var result = session.Player is { } player && args is [var no] && int.TryParse(no, out var job)
            && Find(job) is { jobRank: > 0 } closed && !IsOpen(player.Character, job) ? open(player, closed) : GAMEAPIRESULT_INVAILD_PARAMETER;
        session.SendCommand(command, (int)result);
        if (result == GAMEAPIRESULT_OK)
            session.Player!.ShowStatus();
        return null;
    });

    /// <summary>Unlocks an advanced job for its price. For a basic job, this unlocks all jobs that follow from it.</summary>
    ServerApiResult Open(Player player, JobElement job)
    {
        var character = player.Character;
        var isFirst = job.jobRank == 1;
        var setting = Tables.secondFeatureSettingData.Find(job.id);
        if (!IsInReach(character, job))
            return GAMEAPIRESULT_INVAILD_STATE;
        if (character.Level < (isFirst ? Tables.jobData.job2thChangeLv : setting?.unlockLevel ?? int.MaxValue))
            return GAMEAPIRESULT_TOO_LOW_LV;
        var experience = isFirst ? Tables.constData.secondJobChangeNeedJexp : 0;
        if (character.JobExp < experience)
            return GAMEAPIRESULT_BUFFEX_TOO_LOW_JEXP;
        if (setting is not null && !setting.needMasterJobIDList.TrueForAll(before => IsOpen(character, before) && Server.Skills.IsComplete(character, before)))
            return GAMEAPIRESULT_INVAILD_STATE;
        return Pay(player, job, setting?.unlockItemDict ?? [], experience);
    }

    /// <summary>Unlocks a job with its stone. The jobs that lead to it have to be unlocked before, each with a stone of its own.</summary>
    ServerApiResult OpenWithStone(Player player, JobElement job) =>
        Tables.secondFeatureSettingData.Find(job.id) is not { IsStoneUnlockOk: true, forceUnlockItemNo: > 0 and var stone } setting || !IsInReach(player.Character, job)
            || !setting.needMasterJobIDList.TrueForAll(before => IsOpen(player.Character, before))
            ? GAMEAPIRESULT_INVAILD_STATE
            : Pay(player, job, new() { [stone] = 1 }, experience: 0);

    ServerApiResult Pay(Player player, JobElement job, Dictionary<int, int> things, int experience)
    {
        var character = player.Character;
        var parts = new List<(Item pile, int count)>();
        foreach (var (no, count) in things)
        {
            var piles = player.Bag.Free(no);
            if (piles.Sum(pile => pile.Count) < count)
                return GAMEAPIRESULT_TOO_LOW_COSTITEM;
            parts.AddRange(Bag.Choose(piles, count));
        }
        var isDone = Server.Database.TryTransact(() =>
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
