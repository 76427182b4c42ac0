/*
 * Handles a ferry that has a single destination by asking one question and then travelling.
 * UpdateContent stores the ferry and starts Ask, which refreshes the data and shows the
 * requirements beside what the player owns. A yes leads to Move, which checks obstacles and DP
 * before it travels, and a no leaves through the frame's back key. If DP is missing but gets
 * restored, Move starts Ask again with the new amounts.
 */
using System.Collections;
using static StringTable.TableData;

namespace GELM.Transport;

/// <summary>Empty, hidden page for ferries with a single destination. The player sees only a question.</summary>
public sealed class ConfirmationContentView : FrameContentViewAbstract;

/// <summary>Asks whether to travel to the only destination, naming the price, and then travels.</summary>
public sealed class ConfirmationContentViewController : FrameContentViewControllerAbstract
{
    const string taskBlockKey = "ConfirmationContentViewController::taskBlockKey";

    /// <summary>
    /// This field and the next two are empty until UpdateContent has received a ferry, and the
    /// other methods rely on them.
    /// </summary>
    TransportData transportData = null!;
    MainTowerTransportElement transportElement = null!;
    FieldElement fieldElement = null!;
    YesNoDialog? yesNoDialog;

    public static ConfirmationContentViewController Create()
    {
        var page = new SceneObject(nameof(ConfirmationContentView), isUi: true);
        page.Add<ConfirmationContentView>();
        return page.Add<ConfirmationContentViewController>();
    }

    public void UpdateContent() => UpdateContent(transportData, transportElement);

    public void UpdateContent(TransportData transportData, int transportNo)
    {
        // Looks the ferry up under shop number 0. An unknown number changes nothing, and no
        // question appears.
        if (GlobalResources.instance.mainTowerTransportData.FindByMapIdWithShopNo(0, transportNo) is { } destination)
            UpdateContent(transportData, destination);
    }

    public void UpdateContent(TransportData transportData, MainTowerTransportElement transportElement)
    {
        this.transportData = transportData;
        this.transportElement = transportElement;
        fieldElement = GlobalResources.instance.fieldData.Find(transportElement.mapId)!;
        // Ends a question that is still running from an earlier call, so that two tasks do not ask
        // at once.
        StopAllTasks();
        StartTask(Ask());
    }

    public void OnClickOkButton()
    {
        // Move holds the block while it works, so another press during the trip has no effect.
        if (!taskBlockGroup.CheckBlock(taskBlockKey))
            StartTask(Move());
    }

    public void OnClickCancelButton() => frameWindowController.frameWindow.OnBackKey();

    public void SetAutoGuideFocus(object parameter)
    {
        // Does nothing while there is no dialog or no yes button in it.
        if (yesNoDialog?.Object.FindDeep("yesButton")?.Get<Button>() is { } yes)
            UIGuideModalFinger.share.SetFocus(yes, null, UIUtil.DockType.Center);
    }

    IEnumerator Ask()
    {
        UIUtil.Visible(frameWindowController.frameWindow, false);
        // The question prints the fare from this data, so the refresh has to finish first.
        yield return CommonUtilBase.WhileConnecting(transportData.Fetch(isForceUpdate: true));
        var isSure = false;
        // The dialog is kept in the field while it is awaited, so that SetAutoGuideFocus can find
        // its button.
        yield return yesNoDialog = YesNoDialog.Create(yes => isSure = yes, StringTable.GetStringTable(TransporterUI9), Question());
        if (isSure)
            OnClickOkButton();
        else
            OnClickCancelButton();
    }

    string Question()
    {
        var status = PlayerController.inst.playerStatus;
        // The list starts with two entries, the name and a blank line. More than two later on
        // means that a requirement was added, and another blank line then separates it from the
        // question. The amounts in owned come after the question.
        List<string> lines = [transportElement.name, ""], owned = [];
        Add(transportElement.needInspection, Common_CombatPowerLabel, Common_CombatPowerLabel, status.Inspection);
        Add(transportData.Fare(transportElement), Common_GoldCostLabel, Common_HaveGoldLabel, status.money);
        Add(transportElement.cost_dp, Common_DpLabel, Common_DpLabel, status.currentDp);
        if (fieldElement.limitLevelText is { Length: > 0 } limit)
            lines.Add(NeedText.Mark(limit, fieldElement.CheckLimitLevel(status.level)));
        if (lines.Count > 2)
            lines.Add("");
        lines.Add(MenuIconExec.WithLoss(StringTable.GetStringTable(TransportUI3)));
        return string.Join('\n', lines.Concat(owned));

        void Add(int needed, StringTable.TableData label, StringTable.TableData ownLabel, long own)
        {
            // A need of 0 is left out together with the player's amount. With 1,500 needed and 900
            // owned, the need is marked as not met and 900 is listed below.
            if (needed <= 0)
                return;
            lines.Add(NeedText.Mark($"{StringTable.GetStringTable(label)}: {needed:#,0}", own >= needed));
            owned.Add($"{StringTable.GetStringTable(ownLabel)}: {own:#,0}");
        }
    }

    IEnumerator Move()
    {
        // The braces end the block before the last line of the method, so it is already free when
        // the window goes back.
        using (taskBlockGroup.Block(taskBlockKey))
        {
            // Obstacles come first, because DP can be restored on the spot and there is no point
            // in offering that for a trip that is barred anyway.
            if (Meta.FindObstacle(transportData, transportElement, fieldElement) is { } obstacle)
                yield return OkDialog.Create(null, StringTable.GetStringTable(TransportUI9), obstacle);
            else if (Meta.HasDp(transportElement))
                yield return Meta.Transport(frameWindowController, transportElement, transportData);
            else
            {
                yield return OkDialog.Tell(TransportUI9, Error_NotEnoughDp);
                var isRestored = false;
                yield return Meta.RecoverDp(frameWindowController, isFailInDP: false, restored => isRestored = restored);
                if (isRestored)
                {
                    // Asks again instead of travelling at once, and leaves before the cancel call
                    // below, which would close the window under the new question.
                    StartTask(Ask());
                    yield break;
                }
            }
        }
        OnClickCancelButton();
    }
}
