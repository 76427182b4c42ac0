using System.Collections;
using System.Runtime.CompilerServices;
using Morvik.Context.PlayerPrefsService;

/// <summary>Tells the player in one line what to look forward to.</summary>
public static partial class NextStep
{
    static int lastLevel;

    static GlobalResources Tables => GlobalResources.instance;

    [ModuleInitializer]
    internal static void Register()
    {
        NetManager.CharacterLeft.Add(() =>
        {
            lastLevel = jobOfAwaited = 0;
            awaited.Clear();
        });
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
        var skills = TellSkills(player.jobNo, level, player.playerStatus.jobExperience, out var isReady);
        var news = $"{steps}\n{skills}".Trim();
        // A banner tells the level itself. A skill that has to wait is announced when it need not any more.
        Tell(string.Format(StringTable.LevelReached, level, news).TrimEnd(), isReady ? news : steps);
    }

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
