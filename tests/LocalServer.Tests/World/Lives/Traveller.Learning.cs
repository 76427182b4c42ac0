using static LocalServer.Diary;
using static ServerApiResult;

namespace LocalServer;

// Jobs and skills of the simulated player.
public sealed partial class Traveller
{
    int NextJob => Array.IndexOf(_calling.Jobs, Character.Job) + 1 is var next && next < _calling.Jobs.Length ? _calling.Jobs[next] : 0;

    Dictionary<int, int> Price(int job) => Tables.secondFeatureSettingData.Find(job)?.unlockItemDict ?? [];

    bool IsGrown => NextJob > 0 && Level >= (Tables.secondFeatureSettingData.Find(NextJob)?.unlockLevel ?? Tables.constData.firstJobChangeLevel)
        && (Tables.secondFeatureSettingData.Find(NextJob)?.needMasterJobIDList ?? []).TrueForAll(job => _running.Server.Skills.IsComplete(Character, job));

    bool CanAdvance => IsGrown && Price(NextJob).All(Has);

    bool Has(KeyValuePair<int, int> part) => Count(item => item.No == part.Key) >= part.Value;

    /// <summary>Monsters to hunt for the next job, because they drop materials that are still missing.</summary>
    FieldMonsterElement? Missing => !IsGrown ? null : Price(NextJob)
        .Where(part => !Has(part)).Select(part => Source(part.Key)).FirstOrDefault(source => source is not null);

    void Advance()
    {
        if (!CanAdvance || Tables.npcData.FindAll(Here.No).Find(keeper => keeper.npcType == NPCType.JobChange) is not { } master || !Visit(master.npcNo))
            return;
        var job = NextJob;
        if (Tables.secondFeatureSettingData.Find(job) is not null && _fighter.Peer.Ask("LiberationJob", job) is not Fine and var refusal)
            throw new InvalidOperationException($"Job {job} stays closed: {refusal}.");
        _fighter.Peer.Ask<JobChangeRespons>(new JobChangeRequest(job));
        Note(Kind.Power, _running.Server.Named(Tables.jobData.FindByJobID(job)!));
        Exercise();
        Dress();
    }

    /// <summary>Skills of the character's jobs that the character has not learned yet.</summary>
    IEnumerable<SkillItemElement> Lessons => Tables.jobData.FindSkillJobs(Character.Job).SelectMany(job => _running.Server.Skills.LevelsOf(job.id))
        .Where(no => !Character.Skills.Contains(no)).Select(no => Tables.skillItemData.Find(no)!);

    void Learn()
    {
        var affordable = Lessons.Where(skill => skill.limitLv <= Level && skill.costPoint <= Character.JobExp);
        foreach (var skill in affordable.OrderBy(skill => (skill.limitLv, skill.costPoint)).ToArray())
        {
            if (_fighter.Peer.Ask<LerningSkillLernResponsePacket>(new LerningSkillLernRequest(skill.skill_item_no)).result != GAMEAPIRESULT_OK)
                continue;
            Note(Kind.Power, $"{_running.Server.Named("SkillItems", skill.skill_item_no, skill.japanese_name)}, level {skill.skill_level}");
            Exercise();
        }
    }

    /// <summary>Updates the list of available attacks after skills or gear have changed.</summary>
    void Exercise() => _attacks = Attack.Of(_running.Server, Character).FindAll(attack => _running.Server.Skills.CanUse(Player, attack.Facts.No));
}
