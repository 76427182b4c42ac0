using System.Collections;
using System.Runtime.CompilerServices;
using GELM.Quest;
using static MainMenuExec.UIManagerKind;

namespace GELM.Achievement;

/// <summary>The achievements of the own character: what the server last told, and what was made since.</summary>
public sealed class AchieveData : Component
{
    const string AchieveInfoListKey = "AchieveInfoList";

    public TaskBlockGroup taskBlockGroup { get; } = new();

    /// <summary>One record for each achievement that there is; none before the first fetch.</summary>
    public List<AchievementInfo>? achieveInfoList { get; set; }

    /// <summary>Those that a player may see in a list now.</summary>
    public IEnumerable<AchievementInfo> showAchieveInfoList => achieveInfoList?.Where(IsShown) ?? [];

    /// <summary>Whose achievements these are. Another character starts anew.</summary>
    public int lastInitPlayerNo
    {
        get;
        private set
        {
            if (field == value)
                return;
            field = value;
            achieveInfoList = null;
            achieveQuotaInfoList = null;
            favoriteCategoryNos = null;
            newAchieveList.Clear();
        }
    }

    public static AchieveData Create(SceneObject? owner) => (owner ?? new(nameof(AchieveData))).Add<AchieveData>();

    [ModuleInitializer]
    internal static void Register() => NetManager.CharacterLeft.Add(() => GameSystem.inst.achieveData.lastInitPlayerNo = 0);

    /// <summary>Stops what is being fetched.</summary>
    public void Reset()
    {
        StopAllTasks();
        taskBlockGroup.ClearBlock();
    }

    public AchievementInfo? FindAchieveInfo(int achieveNo) => achieveInfoList?.Find(info => info.element.achive_no == achieveNo);
    public AchievementInfo? FindShowAchieveInfo(int achieveNo) => FindAchieveInfo(achieveNo) is { } info && IsShown(info) ? info : null;

    /// <summary>False for all as long as the list was never fetched.</summary>
    public bool CheckAchieveClear(int achieveNo) => FindAchieveInfo(achieveNo) is { isClear: true };

    /// <summary>Whose rewards wait to be taken.</summary>
    public AchievementInfo[] GainWaitAchievementInfos() => [.. showAchieveInfoList.Where(info => info.hasGainWaitReward)];

    /// <summary>Asks the server again, since news may have been missed while the line was broken.</summary>
    public TaskHandle UpdateAchieveInfoAsync(Action<List<AchievementInfo>>? dest = null) => StartTask(AchieveInfoList(dest, isForce: true));

    /// <summary>Fetches the achievements if they are not known, or once more. Further callers wait for the same list.</summary>
    public IEnumerator AchieveInfoList(Action<List<AchievementInfo>>? dest = null, bool isForce = false)
    {
        yield return new Until(() => !taskBlockGroup.CheckBlock(AchieveInfoListKey));
        using (taskBlockGroup.Block(AchieveInfoListKey))
        {
            lastInitPlayerNo = PlayerController.inst.playerNo;
            if (isForce || achieveInfoList is null)
                yield return BuildAchieveInfoList(isForce);
        }
        UpdateGainRewardNotify();
        dest?.Invoke(achieveInfoList ?? []);
    }

    /// <summary>The list as the window shows it.</summary>
    public IEnumerator ShowAchieveInfoList(Action<List<AchievementInfo>> dest, bool isForce = false) =>
        AchieveInfoList(_ => dest([.. showAchieveInfoList]), isForce);

    // A list without what was made would close what is open, so that the old one stays when no answer comes.
    IEnumerator BuildAchieveInfoList(bool isForce)
    {
        AchieveStatus[] statuses = [];
        AchieveClearInfo[]? clears = null;
        yield return CommonApi.AchieveGetStatusListStart(list => statuses = list);
        yield return CommonApi.AchieveGetClearInfoListStart(list => clears = list);
        if (clears is null)
            yield break;
        yield return FavoriteCategoryNos(isForce: isForce);
        var status = statuses.ToLookup(status => status.achive_no);
        var clear = clears.ToLookup(clear => clear.achive_no);
        achieveInfoList = [.. GlobalResources.instance.achievementData.FindAll(element => element.achive_no > 0 && element.isPermitLocale)
            .Select(element => new AchievementInfo(element)
        {
            status = META.CreateSupplementAchieveStatus(element, clears) ?? (status[element.achive_no] is var counts && counts.Any() ? counts.First() : null),
            clearInfo = clear[element.achive_no] is var made && made.Any() ? made.First() : null,
            isNew = newAchieveList.Contains(element),
            isFavorite = favoriteCategoryNos!.Contains(element.categoryNo),
        })];
    }

    bool IsShown(AchievementInfo info) => info.element is { hide: not AchievementElement.NeverListed } element
        && (info.clearInfo is not null || element.hide == AchievementElement.Listed)
        && (element.isDuringPeriod(SceneManager.serverTimeManager.EmulationTime) || info.hasGainWaitReward)
        && Array.TrueForAll(element.showConditionAchieveIds, CheckAchieveClear);

    // What was made since the list came, and the rewards that wait.

    // Raised with the achievement's number.
    public GameEvent<int> onAddNewClearAchieve { get; } = new();
    public GameEvent<int> onRemoveNewClearAchieve { get; } = new();

    /// <summary>What the player has not looked at yet.</summary>
    public List<AchievementElement> newAchieveList { get; } = [];

    /// <summary>Whether rewards that have a price can be taken together with the others.</summary>
    public bool enablePaidAchieveReward => CheckAchieveClear(GlobalResources.instance.constData.paidAchieveRewardKeyAchieveNo);

    /// <summary>Notes what the server says was made. Before the first fetch it changes nothing: the list will tell.</summary>
    public void AchieveClear(int achieveNo)
    {
        if (FindAchieveInfo(achieveNo) is not { } info)
            return;
        // What returns each day is made anew.
        if (info is { isComplete: true, element: { isDailyReset: true } or { isWeeklyReset: true } or { isMonthlyReset: true } })
            info.clearInfo = null;
        info.ForceClear();
        AddNewAchieve(info);
        UpdateQuotaInfo(info.element.achieveGroupNo);
        UpdateGainRewardNotify();
    }

    /// <summary>Notes that the server gave a reward.</summary>
    public void ReceiptReward(AchievementInfo info)
    {
        info.ReceiptReward();
        RemoveNewAchieve(info.element.achive_no);
        UpdateGainRewardNotify();
    }

    public void RemoveNewAchieve(int achieveNo)
    {
        if (FindAchieveInfo(achieveNo) is not { isNew: true } info)
            return;
        newAchieveList.RemoveAll(element => element.achive_no == achieveNo);
        info.isNew = false;
        onRemoveNewClearAchieve.Raise(achieveNo);
    }

    /// <summary>Shows on the main screen whether a reward waits that costs nothing.</summary>
    public void UpdateGainRewardNotify()
    {
        var screen = UIManager.inst.Exists() ? UIManager.inst.mainUI : null;
        if (Array.Exists(GainWaitAchievementInfos(), info => info.element is { isGuildAchieve: false, rewardNeedCost: false }))
        {
            MenuIconExec.AddIcon(MenuIconDatas.IconKind.Achieve);
            screen?.AddCategoryNotifyIcon(MainMenuCategoryAbstract.Categoty.Type.Menu1, ACHIEVE);
        }
        else
        {
            MenuIconExec.DeleteIcon(MenuIconDatas.IconKind.Achieve);
            screen?.DeleteCategoryNotifyIcon(ACHIEVE);
        }
    }

    void AddNewAchieve(AchievementInfo info)
    {
        if (!newAchieveList.Contains(info.element))
            newAchieveList.Add(info.element);
        info.isNew = true;
        onAddNewClearAchieve.Raise(info.element.achive_no);
    }

    // The categories that the player has marked.

    public List<int>? favoriteCategoryNos { get; private set; }

    public int favoriteCategoryCount => favoriteCategoryNos?.Count ?? 0;

    public IEnumerator FavoriteCategoryNos(Action<List<int>>? dest = null, bool isForce = false)
    {
        if (isForce || favoriteCategoryNos is null)
        {
            favoriteCategoryNos = [];
            var marked = favoriteCategoryNos;
            if (GlobalResources.instance.constData.enableAchieveFavorite)
                yield return FavoriteCategories.Fetch(marked, no => GlobalResources.instance.achievementData.Find(deed => deed.categoryNo == no) is not null);
        }
        dest?.Invoke(favoriteCategoryNos);
    }

    public IEnumerator AddFavoriteCategoryNos(Action<bool> dest, int categoryNo) => Mark(dest, categoryNo, isFavorite: true);
    public IEnumerator RemoveFavoriteCategoryNos(Action<bool> dest, int categoryNo) => Mark(dest, categoryNo, isFavorite: false);

    IEnumerator Mark(Action<bool> dest, int categoryNo, bool isFavorite) => FavoriteCategories.Mark(isDone =>
    {
        foreach (var info in achieveInfoList?.Where(info => isDone && info.element.categoryNo == categoryNo) ?? [])
            info.isFavorite = isFavorite;
        dest(isDone);
    }, favoriteCategoryNos ??= [], categoryNo, isFavorite);

    // What many achievements of a group bring.

    public List<QuestQuotaInfo>? achieveQuotaInfoList { get; private set; }

    public IEnumerator AchieveQuotaInfoList(Action<List<QuestQuotaInfo>> dest, bool isForce = false)
    {
        if (isForce || achieveQuotaInfoList is null)
        {
            yield return AchieveInfoList();
            yield return QuestQuotaInfo.Fetch(list => achieveQuotaInfoList = list, CountClears);
        }
        dest(achieveQuotaInfoList ?? []);
    }

    public void UpdateQuotaInfo(int groupNo) => achieveQuotaInfoList?.Find(group => group.groupNo == groupNo)?.SetClearCount(CountClears(groupNo));

    /// <summary>Marks a reward as taken.</summary>
    public void GainQuotaRewards(AchieveQuotaElement element) => QuestQuotaInfo.Gain(achieveQuotaInfoList, element);

    int CountClears(int groupNo) => achieveInfoList?.Count(info => info.isClear && info.element.achieveGroupNo == groupNo) ?? 0;
}
