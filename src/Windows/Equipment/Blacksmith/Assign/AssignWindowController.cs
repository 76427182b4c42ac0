using System.Collections;
using static DialogBase;
using static ServerApiResult;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>Gives a property, such as an element, to a piece of equipment that the player chooses, for money and materials.</summary>
public abstract class AssignWindowController : FrameWindowController
{
    const string taskBlockKey = "AssignWindowController::taskBlockKey";

    AssignContentView page = null!;
    bool isOver;

    /// <summary>Whether the window closes after one attempt.</summary>
    public bool isEndClose { get; set; }

    /// <summary>Called before the window closes if a piece of equipment was given the property.</summary>
    public Action<bool>? onClose { get; set; }

    /// <summary>The chosen equipment; empty while none is chosen.</summary>
    protected Bag target { get; private set; }

    protected abstract AssignDataController data { get; }

    protected abstract string pagePath { get; }

    /// <summary>Price for the chosen equipment.</summary>
    protected abstract long cost { get; }

    /// <summary>Whether the player has chosen a property to give and has the materials. Money is checked separately.</summary>
    protected abstract bool canGive { get; }

    /// <summary>Text that is shown, before the window closes, if no equipment fits. Without it the list is simply empty.</summary>
    protected virtual StringTable.TableData? emptyText => null;

    /// <summary>Notice for the player at the beginning; null for none.</summary>
    protected virtual StringTable.TableData? notice => null;

    public override void OnStartContent(CategoryInfo info)
    {
        page = (AssignContentView)info.contentView!;
        page.costView.DefaultSetting();
        page.equipItemList.equipChecker = data.equipChecker;
        page.equipItemList.noneText?.Value = Text(ItemSelectUI3);
        page.equipItemList.onSelectItem.Add(OnSelectTargetItem);
        page.equipItemList.choosesByFocus = true;
        page.decideButton.OnClick.Add(() => StartTask(StartAssign()));
        page.chosen.Clear();
        ShowAll();
    }

    /// <summary>Reason why the player may not give equipment this property yet; null if they may.</summary>
    protected abstract string? GetRefusal();

    /// <summary>Shows the stones or races that are available for the chosen equipment.</summary>
    protected abstract void ShowGifts();

    /// <summary>Asks for confirmation, or tells why the choice makes no sense. After a yes, call <see cref="Give"/>.</summary>
    protected abstract IEnumerator Assign();

    protected override IEnumerator StartWindow()
    {
        // Keeps the window hidden, so that no empty window stands behind the refusal.
        UIUtil.Visible(frameWindow, false);
        var refusal = GetRefusal();
        var title = refusal is null ? frameTitle : Text(Common_Confirm_Title);
        if (refusal is null)
        {
            yield return CommonUtilBase.WhileConnecting(data.Initialize());
            refusal = data.equipChecker.EquipList is null ? StringTable.SystemUI1
                : emptyText is { } nothing && data.assignTargets.Count == 0 ? Text(nothing) : null;
        }
        if (refusal is not null)
        {
            yield return OkDialog.Create(null, title, refusal, BackgroundType.TintButton);
            Close();
            yield break;
        }
        ShowPage(pagePath);
        if (notice is { } text)
            OkDialog.Create(null, frameTitle, Text(text), BackgroundType.TintButton);
    }

    protected void CheckAssignButtonEnable() => page.decideButton.Interactable = target.itemNo > 0 && canGive && data.haveMoney >= cost;

    /// <summary>Sends the request, fetches everything again, and tells the player how it went.</summary>
    protected IEnumerator Give(Func<Action<ServerApiResult>, IEnumerator> request, (string title, string text) success, (string title, string text) failure)
    {
        ServerApiResult? result = null;
        yield return CommonUtilBase.WhileConnecting(request(answer => result = answer));
        var isGiven = result == GAMEAPIRESULT_OK;
        // Without an answer, the request may still have succeeded, so the loaded data count as outdated.
        if (result is null or GAMEAPIRESULT_OK)
            onClose?.Invoke(true);
        if (isGiven)
        {
            EffectManager.StartSuccessEffect();
            UISoundManager.PlaySound(UISoundManager.SoundType.BuildUp);
        }
        ShowAll();
        var (title, text) = isGiven ? success : failure;
        yield return OkDialog.Create(null, title, text, BackgroundType.TintButton);
        isOver = isEndClose;
    }

    protected static string Text(StringTable.TableData key, params object?[] values) => StringTable.GetStringTable(key, values);

    IEnumerator StartAssign()
    {
        if (taskBlockGroup.CheckBlock(taskBlockKey))
            yield break;
        yield return taskBlockGroup.Blocking(taskBlockKey, Assign);
        if (isOver)
            Close();
    }

    // The same piece stays chosen, with its new values.
    void ShowAll()
    {
        page.costView.SetHaveCostValue(data.haveMoney);
        var old = target.itemUniqueNo;
        target = default;
        page.equipItemList.AddRangeItem(data.assignTargets);
        if (page.equipItemList.ContainsItem(old))
            page.equipItemList.SelectItem(old, true);
        else if (target.itemNo == 0)
        {
            page.chosen.Clear();
            ShowCost();
        }
    }

    void OnSelectTargetItem(Bag? item)
    {
        if (item is not { itemElement: not null } chosen)
            return;
        target = chosen;
        page.chosen.Show(chosen, page.equipItemList,
            (tell, item) => ItemDescription.SetDescription(tell, item, data.equipChecker.EquipList, ItemDescription.SpecialFlag.None));
        ShowCost();
    }

    void ShowCost()
    {
        page.costView.SetCostValue(target.itemNo > 0 ? cost : 0);
        ShowGifts();
        CheckAssignButtonEnable();
    }
}
