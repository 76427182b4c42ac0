using static MainMenuExec.UIManagerKind;

namespace GELM.Achievement;

// What was made since the list came, and the rewards that wait.
public partial class AchieveData
{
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
}
