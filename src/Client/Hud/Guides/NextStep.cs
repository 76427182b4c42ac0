using System.Collections;
using System.Runtime.CompilerServices;
using Morvik.Context.PlayerPrefsService;

/// <summary>Short messages about the player's next goals.</summary>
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
        // On the last level the goals never change, so each is announced only once.
        string[] steps = [.. StepsAt(player.playerStatus.level, player)], told = CharacterConfig.toldNextSteps.Split('\n');
        foreach (var step in steps.Except(told))
            Tell(step);
        CharacterConfig.toldNextSteps = string.Join('\n', steps);
        yield return RecallAwaited(player);
    }

    public static void TellNewLevel(PlayerController player, int level)
    {
        // Two messages from the server may report the same level.
        if (level <= lastLevel)
            return;
        lastLevel = level;
        // Goals that were already announced at the last level are left out.
        var steps = string.Join('\n', StepsAt(level, player).Except(StepsAt(level - 1, player)));
        var skills = TellSkills(player.jobNo, level, player.playerStatus.jobExperience, out var isReady);
        var news = $"{steps}\n{skills}".Trim();
        // A banner already announces the level itself. Skills that lack job experience are only written to the chat, and announced once
        // they can be learned.
        Tell(string.Format(StringTable.LevelReached, level, news).TrimEnd(), isReady ? news : steps);
    }

    /// <summary>The next goal: a first job, or else the next field. Null if the character is ready for all fields.</summary>
    public static string? Find(int level, bool hasJob)
    {
        if (!hasJob && Tables.npcData.Find(Tables.constData.jobChangeRecommendNpcNo) is { } keeper)
            return level < Tables.constData.firstJobChangeLevel
                ? string.Format(StringTable.JobAwaits, Tables.constData.firstJobChangeLevel, keeper.name)
                : string.Format(StringTable.JobKeeperAwaits, keeper.name, Tables.fieldData.Find(keeper.fieldNo)?.field_jname);
        // Fields that the player has already visited are not announced.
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

    // Field from which a place is reached: of the easier fields next to it, the most difficult one. Rooms of their own have none, so they
    // are not announced.
    static FieldElement? PlaceBefore(FieldElement place) => Tables.fieldPortalData.FindFieldIDList(place.field_no)
        .Select(portal => Tables.fieldData.Find(portal.to_field_no))
        .Where(before => before?.appropriateLevel < place.appropriateLevel)
        .MaxBy(before => before!.appropriateLevel);

    /// <summary>
    /// Message about the job that follows on this one. Null if there is none, or if it was already open at an earlier level.
    /// </summary>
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
        // The line is only added to the chat log, since an announcement would show it a second time.
        GameSystem.inst.chatDatas.AddTextMessage(StringTable.uiLanguageType, Chat.SystemName, line, ChatType.ANNOUNCE, 0, isGm: false, 0);
    }
}
