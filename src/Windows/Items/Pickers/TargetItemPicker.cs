using System.Collections;
using Equip;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>Base class of windows in which the player chooses from given items. A coroutine can wait for the choice.</summary>
public abstract class TargetItemPicker<TResult> : ItemListController, IWait
{
    string title = "";
    Action<TResult?> resultAction = null!;
    bool wasMainUIVisible;

    protected Bag[] items { get; private set; } = [];

    /// <summary>Improvement, such as evolving, whose lesson leads newcomers through this window; usually none.</summary>
    public EquipUpgradeCommand work { get; set; }

    protected EquipUpgradeTutorialTaskBase? lesson => EquipUpgradeTutorialTaskBase.About(work);

    public override string frameTitle => title;

    bool IWait.IsDone => !this.Exists();

    protected virtual bool isSingle => true;

    public override void OnClickBackButton()
    {
        if (canGoBack)
            Answer(default);
    }

    protected static T Create<T>(Action<TResult?> resultAction, Bag[] items, string title, FrameWindowNavigation? navigation) where T : TargetItemPicker<TResult>, new()
    {
        var window = Create<T>(navigation);
        window.resultAction = resultAction;
        window.items = items;
        window.title = title;
        return window;
    }

    protected override void OnCreate()
    {
        wasMainUIVisible = UIManager.MainUIVisible;
        base.OnCreate();
    }

    protected override IEnumerator StartWindow()
    {
        AddCategory(0, "", CONTENT_VIEW_PATH);
        SelectCategoryById(0);
        frameWindow.titleText.Value = title;
        yield return EndOfFrame.Wait;
        var page = currentContent!;
        page.weightRoot.Active = false;
        page.frameRoot.Active = false;
        page.ExtraDropDown.Object.Active = false;
        itemList.isSingleSelectionMode = isSingle;
        itemList.AddRangeItem(items);
        CheckDisplayableItem();
    }

    protected override void CreateSortElement() => SetSortKinds(pickerSortKinds);

    protected void Answer(TResult? result)
    {
        resultAction(result);
        base.OnClickBackButton();
        // Shows the main screen again, unless the caller had hidden it.
        UIManager.MainUIVisible = wasMainUIVisible;
    }

    /// <summary>Asks for confirmation before a locked item is taken.</summary>
    protected static YesNoDialog AskForLocked(Action goOn) => YesNoDialog.Create(isMeant =>
    {
        if (isMeant)
            goOn();
    }, StringTable.GetStringTable(StringTable.TableData.ReviveDialogUI9), StringTable.GetStringTable(StringTable.TableData.ReviveDialogUI10),
        DialogBase.BackgroundType.Invisible);
}
