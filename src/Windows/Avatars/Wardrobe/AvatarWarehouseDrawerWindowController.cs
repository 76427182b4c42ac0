/*
 * Hosts the costume page and owns the data and the picks that it works on. StartWindow loads the
 * data, builds the page and then selects the one category, whose content is the page's view. The
 * back button goes to the page while costumes are on show, and otherwise to the base window.
 */
using System.Collections;
using Equip;
using Morvik.AvatarWarehouse;
using static StringTable.TableData;

/// <summary>Window for trying on costumes from the wardrobe and taking them out.</summary>
public sealed class AvatarWarehouseDrawerWindowController : FrameWindowControllerWithCacheContentView
{
    readonly AvatarWarehouseDataObject _avatarWarehouseData = new();
    readonly SelectEquipDataObject _equipData = new();
    AvatarSelectContentController? _avatarSelectWindow;

    public override string frameTitle => StringTable.GetStringTable(AvatarWarehouseUI30);

    public static AvatarWarehouseDrawerWindowController Create(FrameWindowNavigation? navi) => Create<AvatarWarehouseDrawerWindowController>(navi);

    public override FrameContentViewAbstract? CreateContent(CategoryInfo info) => _avatarSelectWindow!.View;

    public override void OnStartContent(CategoryInfo info)
    {
    }

    public override void OnClickBackButton()
    {
        if (_avatarSelectWindow is { isChoosing: true } page)
            page.OnClickBack();
        else
            base.OnClickBackButton();
    }

    protected override IEnumerator StartWindow()
    {
        frameWindowNavigation.PushFrameWindow(this, false);
        AddCategory(0, StringTable.GetStringTable(AvatarWarehouseUI42), "", UiWindowNameEnum.AvatarWarehouseTopMenu);
        yield return CommonUtilBase.WhileConnecting(_avatarWarehouseData.Initialize());
        // Must be finished before the page is initialized, which reads the borrowed costumes to
        // fill the worn slots.
        yield return CommonUtilBase.WhileConnecting(_avatarWarehouseData.UpdateLentList());
        _avatarSelectWindow = AvatarSelectContentController.Create(this, _avatarWarehouseData, _equipData);
        _avatarSelectWindow.Initialize(EquipSite.RightHand);
        // Comes last, because CreateContent relies on the page being there.
        SelectCategoryById(0);
    }
}
