using System.Collections;
using static ServerApiResult;
using static StringTable.TableData;

namespace GELM.IntegrateEquip;

// Puts on the best items that the player has.
public partial class EquipContentViewController
{
    /// <summary>
    /// Groups for which the best items are chosen automatically. Rings and costumes are left out, because they are a matter of taste.
    /// </summary>
    public static readonly EquipGroup[] RecommendedGroups =
    [
        // The case for runes is filled before the accessory slots, because runes that move from these slots into the case make room for
        // other accessories.
        EquipGroup.Armor, EquipGroup.Crystal, EquipGroup.Accessory1, EquipGroup.Jewelry1, EquipGroup.Jewelry2,
        EquipGroup.Element, EquipGroup.Resist, EquipGroup.Arousal, EquipGroup.LimitOver, EquipGroup.Refine, EquipGroup.Pet,
    ];

    void OnSelectRecommended() => StartTask(OnSelectRecommendedInternal());

    IEnumerator OnSelectRecommendedInternal()
    {
        const string key = "Recommended";
        if (taskBlockGroup.CheckBlock(key))
            yield break;
        using var block = taskBlockGroup.Block(key);
        var isMeant = false;
        var lesson = TutorialTaskAbstract.Running<RecommendEquipTutorialTask>();
        var question = YesNoDialog.Create(yes => isMeant = yes, StringTable.GetStringTable(RecommendEquipUI3), DialogBase.BackgroundType.Tint);
        yield return TutorialTaskAbstract.SetFocus(lesson, question, isYes: true, TutorialTaskAbstract.BaseStep.ToClose);
        if (isMeant)
            yield return WearTheBest(lesson);
        // The lesson for this button also ends for players who answered no, because they know it now.
        GameSystem.inst.tutorialFlowManager.MarkLearned(TutorialActionElement.ActionType.RecommendEquip);
        if (lesson is null)
            GameSystem.inst.tutorialFlowManager.MarkLearned(TutorialActionElement.ActionType.RecommendAutoEquip);
        lesson?.SetCloseFocus(frameWindowController, null);
    }

    IEnumerator WearTheBest(RecommendEquipTutorialTask? lesson)
    {
        Dictionary<EquipPart, long> best = [];
        yield return CommonUtilBase.WhileConnecting(data.RecommendSet(found => best = found, selectedEquipGroup));
        if (best.Count == 0)
            yield return TutorialTaskAbstract.SetFocus(lesson, OkDialog.Create(null, "", WhyNothing()), null);
        else if (best.All(IsThere))
            yield return TutorialTaskAbstract.SetFocus(lesson, OkDialog.Tell(IntegrateEquipUI11), null);
        else
            yield return WearRecommended([selectedEquipGroup]);
    }

    /// <summary>
    /// Reason why nothing can be recommended. If the first slot is still locked, the reason tells how to unlock it, because the player may
    /// have items for it.
    /// </summary>
    string WhyNothing() => contentView.equipItemCells[0] is { slotState: EquipSlotState.Lock, equipPart: var first }
        ? META.LockReleaseConditionText(first)
        : StringTable.GetStringTable(IntegrateEquipUI12);

    /// <summary>Puts on the best items of all groups, without asking.</summary>
    IEnumerator AllRecommendedEquip() => WearRecommended(RecommendedGroups);

    IEnumerator WearRecommended(EquipGroup[] groups)
    {
        var isTried = false;
        var isChanged = false;
        yield return CommonUtilBase.WhileConnecting(Wear());
        if (isChanged)
            UISoundManager.PlaySound(UISoundManager.SoundType.Equipment);
        Tell(isChanged || !isTried ? IntegrateEquipUI13 : IntegrateEquipError1);
        contentView.avatarViewer.PreviewUpdate(data.CurrentEquipAvatarDisplay());
        yield return UpdateGroup(isUpdateRank: true);

        IEnumerator Wear()
        {
            foreach (var group in groups)
            {
                Dictionary<EquipPart, long> best = [];
                yield return data.RecommendSet(found => best = found, group);
                // First takes items that are not among the best out of the case, because better ones may need their room.
                if (META.IsCrystal(group) || META.IsElement(group) || META.IsResist(group) || META.IsPet(group))
                {
                    foreach (var part in META.FindByEquipGroup(group).Select(meta => meta.equipPart))
                    {
                        if (best.Count > 0 && part != EquipPart.AccompanyPet && data.GetUidInCurrentEquipSet(part) is > 0 and var old && !best.ContainsValue(old))
                            yield return data.Undress(_ => { }, part);
                    }
                }
                foreach (var (part, uid) in best.Where(pair => !IsThere(pair)))
                {
                    isTried = true;
                    yield return data.Wear(result => isChanged |= result == GAMEAPIRESULT_OK, part, uid);
                }
            }
        }
    }

    bool IsThere(KeyValuePair<EquipPart, long> best) => data.GetUidInCurrentEquipSet(best.Key) == best.Value;
}
