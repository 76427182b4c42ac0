using System.Collections;
using Equip;
using static DialogBase;
using static ServerApiResult;
using static StringTable.TableData;

namespace GELM;

/// <summary>
/// Awakens an item once, which raises its basic attributes. The item keeps its unique ID, and the character keeps wearing it.
/// </summary>
public sealed class EquipArousalDetailController : FrameWindowController
{
    Action<bool> onClose = null!;
    ArousalContentView page = null!;
    bool isOver;

    static EquipUpgradeTutorialTaskBase? lesson => EquipUpgradeTutorialTaskBase.About(EquipUpgradeCommand.Arousal);

    public override string frameTitle => Text(EquipArousalUI5);

    public EquipArousalDetailData data { get; private set; } = null!;

    /// <param name="onClose">Called before the window closes if the item was awakened or materials were used up.</param>
    /// <param name="data">The item and the player's items, already fetched.</param>
    /// <param name="navigation">Stack of windows on which the window opens.</param>
    public static EquipArousalDetailController Create(Action<bool> onClose, EquipArousalDetailData data, FrameWindowNavigation? navigation)
    {
        var window = Create<EquipArousalDetailController>(navigation);
        window.onClose = onClose;
        window.data = data;
        return window;
    }

    public override void OnStartContent(CategoryInfo info)
    {
        page = (ArousalContentView)info.contentView!;
        page.costView.DefaultSetting();
        page.costView.SetCostValue(data.cost);
        page.costView.SetHaveCostValue(data.haveMoney);
        page.arousalButtonText.Value = Text(EquipArousalUI6);
        page.arousalButton.OnClick.Add(() => Run(OnArousalButtonTask));
        page.Begin(this);
        ShowPicked();
    }

    /// <summary>Runs the coroutine of a button, unless another one is still running, and then shows the picked materials again.</summary>
    public void Run(Func<IEnumerator> task)
    {
        if (!taskBlockGroup.CheckBlock())
            StartTask(RunTask(task));
    }

    protected override IEnumerator StartWindow()
    {
        ShowPage(GlobalResources.instance.constData.enableFunctionalItemsAggregate ? EquipArousalContentView.path : EquipArousalDetailContentView.path);
        yield break;
    }

    void ShowPicked()
    {
        page.ShowPicked();
        page.arousalButton.Interactable = data.IsPossibleArousal();
        if (lesson is not { } awakening)
            return;
        if (!awakening.CheckStep(TutorialTaskAbstract.BaseStep.ToClose) && (page.arousalButton.Interactable ? page.arousalButton : page.pickButton) is { } next)
            awakening.SetFocus(frameWindow, next, null);
        else
            awakening.SetCloseFocus(this, null);
    }

    IEnumerator RunTask(Func<IEnumerator> task)
    {
        yield return taskBlockGroup.Blocking(TaskBlockGroup.defaultBlockKey, task);
        if (isOver)
            Close();
        else
            ShowPicked();
    }

    IEnumerator OnArousalButtonTask()
    {
        var isMeant = false;
        yield return SmithyFlows.AskBeforeLoss(yes => isMeant = yes, Text(EquipArousalUI47), $"{EquipArousalUtil.TellGain(data.targetItem)}\n\n{Text(EquipArousalUI48)}");
        lesson?.LeadOut();
        if (!isMeant)
            yield break;
        ServerApiResult? result = null;
        var isAwake = false;
        yield return CommonUtilBase.WhileConnecting(data.ArousalTask((answer, succeeded) => (result, isAwake) = (answer, succeeded)));
        isOver = true;
        if (isAwake)
            EquipUpgradeTutorialTaskBase.MarkLearned(EquipUpgradeCommand.Arousal);
        // Without an answer, the request may still have succeeded, so the loaded data count as outdated.
        if (result is null or GAMEAPIRESULT_OK)
        {
            onClose(true);
            // Fetches the character's new stats. The request continues after this window has closed.
            NetManager.inst.AvatarUpdate(PlayerController.inst);
        }
        yield return TutorialTaskAbstract.SetFocus(lesson, TellResult(result, isAwake), null);
    }

    OkDialog TellResult(ServerApiResult? result, bool isAwake)
    {
        if (result != GAMEAPIRESULT_OK)
            return OkDialog.Create(null, "", Text(EquipArousalUI64), BackgroundType.TintButton);
        if (!isAwake)
        {
            EffectManager.StartFailedEffect();
            UISoundManager.PlaySound(UISoundManager.SoundType.Failure);
            return OkDialog.Create(null, Text(EquipArousalUI10), Text(EquipArousalUI41), BackgroundType.TintButton);
        }
        EffectManager.StartSuccessEffect();
        UISoundManager.PlaySound(UISoundManager.SoundType.BuildUp);
        return OkDialog.Create(null, Text(EquipArousalUI39), $"{EquipArousalUtil.TellGain(data.targetItem)}\n\n{Text(EquipArousalUI40)}", BackgroundType.TintButton);
    }

    static string Text(StringTable.TableData key) => StringTable.GetStringTable(key);
}
