/*
 * Fills the summoning page from the shared data object and decides what its submit button does.
 * SetData stores the data and draws the rows. Choose then rebuilds the preview, the list of items
 * and the button for one guardian, and stores the matching action in submit: the delivery popup
 * while items are missing, the summoning once all are there. Both requests run as coroutines
 * through Run and end in UpdateTask, which reloads the data and redraws. OnCreate has to come
 * before SetData, because ReDisplay needs the bars made there.
 */
using System.Collections;
using static GELM.GuildGuardianSummonSelectData;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>Lets members give the items that a guardian needs. Master and deputies can then summon it.</summary>
public sealed class GuildGuardianSummonSelectContentViewController : FrameContentViewControllerAbstract
{
    GuildGuardianSummonSelectContentView view = null!;
    GuildGuardianSummonSelectData data = null!;
    GuildGuardianChoices<GuildChoiceBar> bars = null!;
    /// <summary>
    /// Action for the guardian that was chosen last. It is null until Choose has run, and a click
    /// does nothing until then.
    /// </summary>
    Action? submit;

    public void SetData(GuildGuardianSummonSelectData data)
    {
        this.data = data;
        ReDisplay();
    }

    protected override void OnCreate()
    {
        view = Get<GuildGuardianSummonSelectContentView>()!;
        bars = new(view.categoryScrollView, GuildChoiceBar.templatePath, bar => bar.toggle, view.submitButton);
        // The one handler reads the field at the time of the click, so Choose can replace the
        // action without adding further handlers to the button.
        view.submitButton.OnClick.Add(() => submit?.Invoke());
    }

    // Starts a coroutine, unless another one is still running.
    void Run(Func<IEnumerator> task)
    {
        StartTask(taskBlockGroup.Alone(task));
    }

    void ReDisplay() => bars.Show(GlobalResources.instance.guildGuardianData.elements, guardian => guardian.id, (bar, guardian) =>
    {
        var needs = data.GetDeliveredItemInfoList(guardian);
        // Without a matching monster this is null, and the picture's name is then just
        // "guardian-".
        var face = GlobalResources.instance.monsterData.Find(guardian.mob_no)?.msh_name;
        bar.Show(NameOf(guardian), GetStringTable(GuildGuardianUI37, needs.Count(need => need.restCount == 0), needs.Count), Sprites.Atlas("icons"), $"guardian-{face}");
    }, Choose);

    void Choose(GuildGuardianElement guardian)
    {
        var needs = data.GetDeliveredItemInfoList(guardian);
        // This is also true for an empty list, so a guardian without valid needs goes straight to
        // summoning.
        var isComplete = needs.TrueForAll(need => need.restCount == 0);
        view.previewView.SetData(GlobalResources.instance.monsterData.Find(guardian.mob_no), data.guardianData.buff);
        view.deliveryItemText.Value = string.Join('\n', needs.Select(need =>
        {
            var count = $"{need.deliveredCount:#,0}/{need.maxCount:#,0}";
            return need.restCount == 0 ? $"・{need.itemElement.fullName} <color=yellow>{count}</color>"
                : $"・{need.itemElement.fullName} {count}\n　<size=20>{GetStringTable(GuildGuardianUI64)}: {need.haveCount:#,0}</size>";
        }));
        var isAllowed = data.guardianData.isMasterOrSubMaster;
        var canSummon = isAllowed && data.hasFreeCage;
        // A reason appears only once the items are complete, so delivering stays open to ordinary
        // members and while all cages are taken. A missing permission is named before a missing
        // cage: a member without it gets GuildGuardianUI15 even if no cage is free.
        view.reasonText.Value = isComplete && !canSummon ? GetStringTable(isAllowed ? GuildGuardianUI23 : GuildGuardianUI15) : "";
        view.submitButtonText.Value = GetStringTable(isComplete ? GuildGuardianUI2 : GuildGuardianUI18);
        // The button follows the text above: a reason that is not empty disables it.
        view.submitButton.Interactable = view.reasonText.Value.Length == 0;
        submit = isComplete ? () => Run(() => SummonTask(guardian)) : () => OpenDelivery(guardian, needs);
    }

    void OpenDelivery(GuildGuardianElement guardian, List<DeliveredItemInfo> needs)
    {
        var popup = GuildGuardianSummonDeliveryPopupView.Create(needs);
        // The popup stays open during the delivery, and DeliveryTask closes it after the message.
        popup.onSubmitButton = results => Run(() => DeliveryTask(popup, guardian, results));
    }

    /// <summary>
    /// Sends the chosen items one request at a time and sums up the answers in a single message.
    /// </summary>
    IEnumerator DeliveryTask(GuildGuardianPopupView popup, GuildGuardianElement guardian, IReadOnlyList<(int itemNo, int count)> results)
    {
        var isDone = false;
        var isLimited = false;
        var refusal = GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(Deliver());
        yield return OkDialog.Create(null, "", !isDone ? GuildGuardianRefusal.GetText(refusal)
            : GetStringTable(GuildGuardianUI26, NameOf(guardian)) + (isLimited ? $"\n{GetStringTable(GuildGuardianUI55)}" : ""));
        popup.Close();
        yield return UpdateTask();

        IEnumerator Deliver()
        {
            // A refused item does not end the loop, so the items after it are still sent.
            foreach (var (itemNo, count) in results)
            {
                var result = GAMEAPIRESULT_FAIL;
                yield return CommonApi.GuildGuardianDelive(answer => result = answer, itemNo, count, guardian.id);
                // GAMEAPIRESULT_GUILD_GUARDIAN_LIMIT_ITEM sets both flags, so it counts as a
                // delivery with a note about the limit. For OK followed by
                // GAMEAPIRESULT_TOO_MANY_AMOUNT, the message is also a success with that note. The
                // refusal is read only if nothing was delivered, and is then the answer for the
                // last item.
                isDone |= result is GAMEAPIRESULT_OK or GAMEAPIRESULT_GUILD_GUARDIAN_LIMIT_ITEM;
                isLimited |= result is GAMEAPIRESULT_TOO_MANY_AMOUNT or GAMEAPIRESULT_GUILD_GUARDIAN_LIMIT_ITEM;
                refusal = result;
            }
        }
    }

    IEnumerator SummonTask(GuildGuardianElement guardian)
    {
        var comer = default(GuardianGetData);
        // Read before the request, so that the guardian summoned now does not count as an earlier
        // one.
        var isFirst = !data.isAppointGuardian;
        yield return CommonUtilBase.WhileConnecting(CommonApi.GuildGuardianGet(answer => comer = answer, guardian.id));
        // Success is judged by the answer: the summoning has worked if its mob_no belongs to a
        // known monster.
        if (GlobalResources.instance.monsterData.Find(comer.mob_no) is { } monster)
        {
            var welcome = GetStringTable(GuildGuardianUI19, monster.monster_jname);
            yield return OkDialog.Create(null, GetStringTable(GuildGuardianUI2),
                isFirst ? $"{welcome}\n\n{GetStringTable(GuildGuardianUI20)}\n{GetStringTable(GuildGuardianUI21)}" : welcome);
        }
        else
            yield return OkDialog.Tell(GuildGuardianUI24);
        yield return UpdateTask();
    }

    IEnumerator UpdateTask()
    {
        yield return CommonUtilBase.WhileConnecting(data.UpdateTask());
        ReDisplay();
    }

    /// <summary>
    /// Rare guardians use the name from their own element. Others use the monster's name, and fall
    /// back to the element's name if the monster is not found.
    /// </summary>
    static string NameOf(GuildGuardianElement guardian) =>
        !guardian.rare && GlobalResources.instance.monsterData.Find(guardian.mob_no) is { } monster ? monster.monster_jname : guardian.name;
}
