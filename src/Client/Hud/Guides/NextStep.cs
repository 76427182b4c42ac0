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
        // Announces only goals that were not announced at the last login. Some goals stay the same for a long time, for example at the
        // highest level.
        string[] steps = [.. StepsAt(player.playerStatus.level, player)], told = CharacterConfig.toldNextSteps.Split('\n');
        foreach (var step in steps.Except(told))
            Tell(step);
        CharacterConfig.toldNextSteps = string.Join('\n', steps);
        yield return RecallAwaited(player);
    }

    public static void TellNewLevel(PlayerController player, int level)
    {
        // Ignores a level that was already announced, because two messages from the server may report the same one.
        if (level <= lastLevel)
            return;
        lastLevel = level;
        // Leaves out goals that were already announced at the previous level.
        var steps = string.Join('\n', StepsAt(level, player).Except(StepsAt(level - 1, player)));
        var skills = TellSkills(player.jobNo, level, player.playerStatus.jobExperience, out var isReady);
        var news = $"{steps}\n{skills}".Trim();
        // Skills for which the character lacks job experience are only listed in the chat. They are announced once they can be learned. The
        // level itself is not announced here, because a banner does that.
        Tell(string.Format(StringTable.LevelReached, level, news).TrimEnd(), isReady ? news : steps);
    }

    /// <summary>
    /// Text for the next goal: a first job, or else the next map. Null if the character's level is high enough for all maps.
    /// </summary>
    public static string? Find(int level, bool hasJob)
    {
        if (!hasJob && Tables.npcData.Find(Tables.constData.jobChangeRecommendNpcNo) is { } keeper)
            return level < Tables.constData.firstJobChangeLevel
                ? string.Format(StringTable.JobAwaits, Tables.constData.firstJobChangeLevel, keeper.name)
                : string.Format(StringTable.JobKeeperAwaits, keeper.name, Tables.fieldData.Find(keeper.fieldNo)?.field_jname);
        // Skips maps that the player has already visited.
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

    // Returns the most difficult of the neighbouring maps that are easier than the given one. Returns null if there is none, as for rooms;
    // such maps are not announced.
    static FieldElement? PlaceBefore(FieldElement place) => Tables.fieldPortalData.FindFieldIDList(place.field_no)
        .Select(portal => Tables.fieldData.Find(portal.to_field_no))
        .Where(before => before?.appropriateLevel < place.appropriateLevel)
        .MaxBy(before => before!.appropriateLevel);

    /// <summary>
    /// Message about the job that follows the current one. Null if there is none, or if it was already unlocked at an earlier level.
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
        // Adds the line only to the chat log, because a chat announcement would show it on the screen a second time.
        GameSystem.inst.chatDatas.AddTextMessage(StringTable.uiLanguageType, Chat.SystemName, line, ChatType.ANNOUNCE, 0, isGm: false, 0);
    }
}
