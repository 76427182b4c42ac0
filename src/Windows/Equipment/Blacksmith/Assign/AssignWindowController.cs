using System.Collections;
using static DialogBase;
using static ServerApiResult;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>Gives something to equipment that the player chooses, for money and other things.</summary>
public abstract class AssignWindowController : FrameWindowController
{
    const string taskBlockKey = "AssignWindowController::taskBlockKey";

    AssignContentView page = null!;
    bool isOver;

    /// <summary>Whether the window is done after one attempt.</summary>
    public bool isEndClose { get; set; }

    /// <summary>Learns that something was given, before the window is gone.</summary>
    public Action<bool>? onClose { get; set; }

    /// <summary>The chosen equipment; empty until there is one.</summary>
    protected Bag target { get; private set; }

    protected abstract AssignDataController data { get; }

    protected abstract string pagePath { get; }

    /// <summary>What the chosen equipment costs.</summary>
    protected abstract long cost { get; }

    /// <summary>Whether the player has chosen what to give, and has all but the money for it.</summary>
    protected abstract bool canGive { get; }

    /// <summary>What closes the window when no equipment can be given anything; without it the list is simply empty.</summary>
    protected virtual StringTable.TableData? emptyText => null;

    /// <summary>What the player should know before he begins; none for nothing.</summary>
    protected virtual StringTable.TableData? notice => null;

    public override void OnStartContent(CategoryInfo info)
    {
        page = (AssignContentView)info.contentView!;
        page.costView.DefaultSetting();
        page.equipItemList.equipChecker = data.equipChecker;
        page.equipItemList.noneText?.Value = Text(ItemSelectUI3);
        page.equipItemList.onSelectItem.Add(OnSelectTargetItem);
        page.decideButton.OnClick.Add(() => StartTask(StartAssign()));
        page.chosen.Clear();
        ShowAll();
    }

    /// <summary>Says why the player may not do that yet; none when he may.</summary>
    protected abstract string? GetRefusal();

    /// <summary>Shows anew what can be given to the chosen equipment.</summary>
    protected abstract void ShowGifts();

    /// <summary>Asks whether it is meant, or says why it makes no sense. After a yes go on with <see cref="Give"/>.</summary>
    protected abstract IEnumerator Assign();

    protected override IEnumerator StartWindow()
    {
        // No empty window stands behind the refusal.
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

    /// <summary>Has the server do it, shows what became of everything, and tells how it went.</summary>
    protected IEnumerator Give(Func<Action<ServerApiResult>, IEnumerator> request, (string title, string text) success, (string title, string text) failure)
    {
        ServerApiResult? result = null;
        yield return CommonUtilBase.WhileConnecting(request(answer => result = answer));
        var isGiven = result == GAMEAPIRESULT_OK;
        // Without an answer it may have happened or not.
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

    // The chosen piece stays chosen, as it is now.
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
