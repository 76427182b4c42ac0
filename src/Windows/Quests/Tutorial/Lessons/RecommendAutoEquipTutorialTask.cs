using System.Collections;
using System.Runtime.CompilerServices;
using GELM.IntegrateEquip;
using static TutorialActionElement;

/// <summary>Lesson in which the equipment screen puts on the player's best items automatically.</summary>
public sealed class RecommendAutoEquipTutorialTask(TutorialActionElement element) : TutorialTaskAbstract(element)
{
    [ModuleInitializer]
    internal static void Register() => TutorialFlowManager.AddLesson(ActionType.RecommendAutoEquip, element => new RecommendAutoEquipTutorialTask(element));

    protected override IEnumerator Teach()
    {
        var isUseful = false;
        yield return FindBetter(() => isUseful = true);
        // If the player already wears the best items, the lesson starts again another time.
        if (!isUseful)
        {
            SetStep(BaseStep.EndTutorial);
            yield break;
        }
        yield return new Until(() => Manager.HasThePlayer);
        yield return TutorialUtil.TalkTextMessage(StringTable.BagHoldsBetterGear);
        yield return LeadToMenu(MainMenuExec.UIManagerKind.EQUIP);
    }

    static IEnumerator FindBetter(System.Action onFound)
    {
        var data = EquipData.Create();
        try
        {
            foreach (var group in EquipContentViewController.RecommendedGroups)
            {
                yield return data.RecommendSet(best =>
                {
                    if (best.Any(item => data.GetUidInCurrentEquipSet(item.Key) != item.Value))
                        onFound();
                }, group);
            }
        }
        finally
        {
            data.Object.Destroy();
        }
    }
}
