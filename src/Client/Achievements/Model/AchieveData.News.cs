using static MainMenuExec.UIManagerKind;

namespace GELM.Achievement;

// Deeds that were done since the list was loaded, and rewards that can be fetched.
public partial class AchieveData
{
    // Raised with the number of the deed.
    public GameEvent<int> onAddNewClearAchieve { get; } = new();
    public GameEvent<int> onRemoveNewClearAchieve { get; } = new();

    /// <summary>Deeds that were done but not looked at yet.</summary>
    public List<AchievementElement> newAchieveList { get; } = [];

    /// <summary>Whether rewards that cost an item can be fetched together with all others.</summary>
    public bool enablePaidAchieveReward => CheckAchieveClear(GlobalResources.instance.constData.paidAchieveRewardKeyAchieveNo);

    /// <summary>Marks a deed as done. Before the list is loaded this does nothing, since the list will contain it.</summary>
    public void AchieveClear(int achieveNo)
    {
        if (FindAchieveInfo(achieveNo) is not { } info)
            return;
        // Deeds that return every day, week or month can be done again.
        if (info is { isComplete: true, element: { isDailyReset: true } or { isWeeklyReset: true } or { isMonthlyReset: true } })
            info.clearInfo = null;
        info.ForceClear();
        AddNewAchieve(info);
        UpdateQuotaInfo(info.element.achieveGroupNo);
        UpdateGainRewardNotify();
    }

    /// <summary>Marks the reward of a deed as fetched.</summary>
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

    /// <summary>Shows an icon on the main screen if there is a reward to fetch that costs nothing.</summary>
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
}
