using System.Collections;
using System.Runtime.CompilerServices;
using static TutorialActionElement;

/// <summary>Lesson that shows how to make a draw in the shop for the first time.</summary>
public sealed class ShopGachaTutorialTask(TutorialActionElement element) : TutorialTaskAbstract(element)
{
    public enum Step { ToGacha = 1 }

    /// <summary>The draw to which the lesson leads. Its other data are in the shop's own list.</summary>
    public GachaDetailInfo? targetGachaInfo { get; private set; }

    public PaidShopCategory targetCategory => PaidShopUtil.GetGachaCategory(targetGachaInfo!);

    [ModuleInitializer]
    internal static void Register() => TutorialFlowManager.AddLesson(ActionType.ShopGacha, element => new ShopGachaTutorialTask(element),
        // Rooms, such as arenas, hide the button to which the lesson leads.
        hasWork: () => ShopNews.IsOpen && GameSystem.inst.freeGachaNo is not 0 && !UIManager.pvpPanelActive);

    protected override IEnumerator Teach()
    {
        List<GachaDetailInfo>? gachas = null;
        yield return PaidShopUtil.GetGachaDetailList((list, _) => gachas = list, "", "", 0);
        targetGachaInfo = gachas?.Find(gacha => gacha.gacha_id == ((ShopGachaAction)actionElement.action!).gachaNo && gacha is { isOverRevoling: false, isTaken: false });
        // If the shop has no such draw, the lesson counts as done, and so does the next one, which takes the prize out of its parcel.
        if (targetGachaInfo is null)
        {
            MarkFinishedTutorial();
            Manager.MarkLearned(ActionType.ShopBoxReceive);
            SetStep(BaseStep.EndTutorial);
            yield break;
        }
        SetStep(Step.ToGacha);
        yield return LeadToMenu(ShortcutMenuPanel.Category.Shop);
    }
}
