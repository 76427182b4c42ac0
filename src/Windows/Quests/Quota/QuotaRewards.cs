using System.Collections;
using SystemExtension.GameNumber;

namespace GELM.Quest;

/// <summary>Rewards for completing a certain number of quests or achievements.</summary>
public static class QuotaRewards
{
    /// <summary>Whether a reward is reached but not yet received.</summary>
    public static bool IsWaiting(QuestQuotaInfo quota, AchieveQuotaElement element) =>
        quota.progressInfoList.Exists(progress => progress.quotaElement.id == element.id && progress is { isClear: true, isGained: false });

    public static void Preview(AchieveQuotaElement element, string title, FrameWindowNavigation navigation) =>
        ItemPreviewListController.Create()
        .UpdateContent(title, element.rewardItems.Where(item => item.isValid).Select(item => (item.itemElement!, item.count)), dispStack: true, navigation);

    /// <summary>Fetches a reward from the server and shows it.</summary>
    public static IEnumerator Take(Action onGain, AchieveQuotaElement element)
    {
        var result = ServerApiResult.GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(CommonApi.AchieveClearCountAddRewardGain(reply => result = reply.result, element.id));
        if (result != ServerApiResult.GAMEAPIRESULT_OK)
        {
            yield return OkDialog.Create(null, "", NoRoomText.Of(result, orStorage: true) is { } reason ? StringTable.GetStringTable(reason) : META.GetErrorText(result));
            yield break;
        }
        onGain();
        UISoundManager.PlaySound(UISoundManager.SoundType.LoginBonus);
        var items = element.rewardItems.Where(item => item.isValid).Select(item => item.itemElement!.fullName.KeyCountText(item.count));
        yield return OkDialog.Create(null, "", string.Join('\n', [StringTable.GetStringTable(StringTable.TableData.TechBattleMenuUI67), "", .. items]));
    }
}
