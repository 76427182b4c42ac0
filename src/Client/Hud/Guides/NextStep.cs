using System.Collections;
using System.Runtime.CompilerServices;
using Morvik.Context.PlayerPrefsService;

/// <summary>Tells the player in one line what to look forward to.</summary>
public static class NextStep
{
    /// <summary>A skill that a level allowed before there was the job experience for it.</summary>
    static SkillItemElement? awaited;

    static int lastLevel, jobOfAwaited;

    static GlobalResources Tables => GlobalResources.instance;

    [ModuleInitializer]
    internal static void Register()
    {
        NetManager.CharacterLeft.Add(() => (awaited, lastLevel, jobOfAwaited) = (null, 0, 0));
        ArrivalSteps.Add(ArrivalSteps.Turn.News, TellOnArrival);
    }

    static IEnumerator TellOnArrival(bool isTitleLogin)
    {
        if (!isTitleLogin)
            yield break;
        var player = PlayerController.inst;
        // On the last level they never change.
        string[] steps = [.. StepsAt(player.playerStatus.level, player)], told = CharacterConfig.toldNextSteps.Split('\n');
        foreach (var step in steps.Except(told))
            Tell(step);
        CharacterConfig.toldNextSteps = string.Join('\n', steps);
        yield return RecallAwaited(player);
    }

    public static void TellNewLevel(PlayerController player, int level)
    {
        // Two messages may tell of the same level.
        if (level <= lastLevel)
            return;
        lastLevel = level;
        // What was said a level ago is known.
        var steps = string.Join('\n', StepsAt(level, player).Except(StepsAt(level - 1, player)));
        var skills = TellSkills(player.jobNo, level, player.playerStatus.jobExperience);
        var news = $"{steps}\n{skills}".Trim();
        // A banner tells the level itself. A skill that has to wait is announced when it need not any more.
        Tell(string.Format(StringTable.LevelReached, level, news).TrimEnd(), awaited?.limitLv == level ? steps : news);
    }

    /// <summary>Finds out after a login, or in a new job, which skill still waits for job experience.</summary>
    public static IEnumerator RecallAwaited(PlayerController player)
    {
        LerningSkillLoadResponsePacket? known = null;
        yield return CommonApi.LerningSkillLoadList(reply => known = reply, false, false);
        if (known is null || awaited is not null)
            yield break;
        jobOfAwaited = player.jobNo;
        awaited = SkillsOf(player.jobNo)
            .Select(series => series.ElementAtOrDefault(Array.FindLastIndex(series, level => known.skillitem_noS.Contains(level.skill_item_no)) + 1))
            .Where(next => next?.limitLv <= player.playerStatus.level && next.costPoint > player.playerStatus.jobExperience)
            .MinBy(next => next!.costPoint);
    }

    /// <summary>Tells when there is enough for the skill that had to wait.</summary>
    public static void TellJobExperience(PlayerController player)
    {
        if (jobOfAwaited > 0 && player.jobNo != jobOfAwaited)
        {
            (awaited, jobOfAwaited) = (null, player.jobNo);
            player.StartTask(RecallAwaited(player));
        }
        if (awaited is not { } skill || skill.costPoint > player.playerStatus.jobExperience)
            return;
        awaited = null;
        Tell(string.Format(StringTable.SkillCanBeLearned, skill.fullName));
    }

    /// <summary>What still keeps somebody from learning a skill, or that nothing does.</summary>
    public static string TellHowToLearn(SkillItemElement skill, PlayerController player) =>
        skill.limitLv > player.playerStatus.level ? string.Format(StringTable.SkillWantsLevel, skill.fullName, skill.limitLv)
        : skill.costPoint > player.playerStatus.jobExperience ? string.Format(StringTable.NextSkill, skill.fullName, skill.costPoint)
        : string.Format(StringTable.SkillCanBeLearned, skill.fullName);

    /// <summary>First a job of its own, then the next field; none when the character is ready for all of them.</summary>
    public static string? Find(int level, bool hasJob)
    {
        if (!hasJob && Tables.npcData.Find(Tables.constData.jobChangeRecommendNpcNo) is { } keeper)
            return level < Tables.constData.firstJobChangeLevel
                ? string.Format(StringTable.JobAwaits, Tables.constData.firstJobChangeLevel, keeper.name)
                : string.Format(StringTable.JobKeeperAwaits, keeper.name, Tables.fieldData.Find(keeper.fieldNo)?.field_jname);
        // A place that was visited before needs no invitation.
        var next = Tables.fieldData
            .FindAll(field => field.appropriateLevel > level || field.appropriateLevel == level && !CharacterConfig.HasBeenTo(field.field_no))
            .Where(field => PlaceBefore(field) is not null)
            .MinBy(field => field.appropriateLevel);
        if (next is null)
            return null;
        return next.appropriateLevel == level
            ? string.Format(StringTable.NewPlace, next.field_jname, PlaceBefore(next)!.field_jname)
            : string.Format(StringTable.NextPlace, next.appropriateLevel, next.field_jname);
    }

    // The hardest of all easier places to which one can walk back from there. Rooms have no such way, and whoever opens one invites players himself.
    static FieldElement? PlaceBefore(FieldElement place) => Tables.fieldPortalData.FindFieldIDList(place.field_no)
        .Select(portal => Tables.fieldData.Find(portal.to_field_no))
        .Where(before => before?.appropriateLevel < place.appropriateLevel)
        .MaxBy(before => before!.appropriateLevel);

    /// <summary>The job that follows on one; none when there is none, or when it has been open for long.</summary>
    public static string? FindJob(int level, int jobNo)
    {
        if (Tables.jobData.FindElementsByFormer(jobNo).FirstOrDefault() is not { } next || Tables.secondFeatureSettingData.Find(next.id) is not { } setting)
            return null;
        return setting.unlockLevel > level ? string.Format(StringTable.NextJob, setting.unlockLevel, next.name)
            : setting.unlockLevel == level ? string.Format(StringTable.JobIsReady, Tables.npcData.Find(Tables.constData.jobChangeRecommendNpcNo)?.name, next.name)
            : null;
    }

    /// <summary>What a level allows somebody of a job to learn: at once, or as soon as there is the job experience for it.</summary>
    public static string TellSkills(int jobNo, int level, int jobExperience)
    {
        var skills = SkillsOf(jobNo).SelectMany(series => series).Where(skill => skill.limitLv == level && skill.costPoint > 0).ToList();
        var ready = skills.FindAll(skill => skill.costPoint <= jobExperience);
        if (ready.Count > 0)
            return string.Format(StringTable.SkillCanBeLearned, StringTable.Enumerate(ready.Select(skill => skill.fullName)));
        if (skills.MinBy(skill => skill.costPoint) is not { } next)
            return "";
        awaited = next;
        jobOfAwaited = jobNo;
        return string.Format(StringTable.NextSkill, next.fullName, next.costPoint);
    }

    /// <summary>Whether a character of a job could pay for one of its skills.</summary>
    public static bool CanPayForSkill(int jobNo, int level, int jobExperience) =>
        SkillsOf(jobNo).SelectMany(series => series).Any(skill => skill.limitLv <= level && skill.costPoint > 0 && skill.costPoint <= jobExperience);

    static IEnumerable<SkillItemElement[]> SkillsOf(int jobNo) =>
        Tables.skillTreeNodeList.Find(jobNo).Select(node => node.skillItem).OfType<SkillItemElement>().Select(Tables.skillItemData.FindSkillSeriesItems);

    static IEnumerable<string> StepsAt(int level, PlayerController player) =>
        new[] { Find(level, HasJob(player)), HasJob(player) ? FindJob(level, player.jobNo) : null }.OfType<string>();

    static bool HasJob(PlayerController player) => player.jobElement is { jobRank: > 0 };

    static void Tell(string? line, string? shown = null)
    {
        if (line is null)
            return;
        if (shown != "")
            InformTextWindow.ShowText(shown ?? line);
        // The chat keeps it; an announcement of its own would show the line a second time.
        GameSystem.inst.chatDatas.AddTextMessage(StringTable.uiLanguageType, Chat.SystemName, line, ChatType.ANNOUNCE, 0, isGm: false, 0);
    }
}
