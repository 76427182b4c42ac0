using static MainMenuExec.UIManagerKind;

namespace GELM.Achievement;

// Achievements that were completed after the list was loaded, and rewards that the player can claim.
public partial class AchieveData
{
    // Events that pass the ID of an achievement to their listeners.
    public GameEvent<int> onAddNewClearAchieve { get; } = new();
    public GameEvent<int> onRemoveNewClearAchieve { get; } = new();

    /// <summary>Completed achievements that the player has not looked at yet.</summary>
    public List<AchievementElement> newAchieveList { get; } = [];

    /// <summary>Whether the button that claims all rewards also claims those that cost an item.</summary>
    public bool enablePaidAchieveReward => CheckAchieveClear(GlobalResources.instance.constData.paidAchieveRewardKeyAchieveNo);

    /// <summary>
    /// Marks an achievement as completed. Does nothing until the list is loaded, because the list will already contain this achievement.
    /// </summary>
    public void AchieveClear(int achieveNo)
    {
        if (FindAchieveInfo(achieveNo) is not { } info)
            return;
        // Achievements that are reset every day, week or month can be completed again.
        if (info is { isComplete: true, element: { isDailyReset: true } or { isWeeklyReset: true } or { isMonthlyReset: true } })
            info.clearInfo = null;
        info.ForceClear();
        AddNewAchieve(info);
        UpdateQuotaInfo(info.element.achieveGroupNo);
        UpdateGainRewardNotify();
        if (IsFree(info) && GainWaitAchievementInfos().Contains(info))
            MenuIconExec.AddNews(MenuIconDatas.IconKind.Achieve);
        TellGamesService(info);
    }

    /// <summary>Marks the reward of an achievement as claimed.</summary>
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

    /// <summary>Shows an icon on the main screen if the player can claim a free reward.</summary>
    public void UpdateGainRewardNotify()
    {
        var screen = UIManager.inst.Exists() ? UIManager.inst.mainUI : null;
        if (Array.Exists(GainWaitAchievementInfos(), IsFree))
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

    static bool IsFree(AchievementInfo info) => info.element is { isGuildAchieve: false, rewardNeedCost: false };

    void AddNewAchieve(AchievementInfo info)
    {
        if (!newAchieveList.Contains(info.element))
            newAchieveList.Add(info.element);
        info.isNew = true;
        onAddNewClearAchieve.Raise(info.element.achive_no);
    }
}
