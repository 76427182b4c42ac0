using System.Collections;
using GELM.Preview;
using static StringTable;
using static StringTable.TableData;

namespace PaidShop;

/// <summary>The window with all prizes of a draw in the shop. The chosen one is described or shown in a preview.</summary>
public sealed class ShopLineupWindow : UIPanel
{
    enum DISP_MODE { DETAIL, PREVIEW, SOUND }

    [Bound] Text titleText = null!, switchButtonText = null!, boxButtonText = null!;
    [Bound] ScrollView itemList = null!;
    [Bound] ShopLineupItemBar protoItemBar = null!;
    [Bound] GachaDetailMode detail = null!;
    [Bound] GachaPreviewMode preview = null!;
    [Bound] SceneObject previewRoot = null!;
    [Bound] Button closeButton = null!, killButton = null!;
    [Bound] Button iconButton = null!, boxButton = null!, resetButton = null!;
    Action killAction = null!;
    GachaDetailInfo? gachaDetailInfo;
    ShopLineupItemBar? selectBar;
    DISP_MODE dispMode;
    TaskHandle? detailTask;
    VoiceSample voice = null!;

    /// <summary>Creates the window with all prizes of a draw.</summary>
    /// <param name="killAction">Called to close the whole shop.</param>
    public static ShopLineupWindow Create(Action killAction)
    {
        var window = UIUtil.CreatePanelUI<ShopLineupWindow>("GELM/ShopLineupWindow/ShopLineupWindow", CanvasManager.Layer.SceneUI);
        window.killAction = killAction;
        return window;
    }

    /// <summary>Opens the window for a draw. If it is the same draw as before, the chosen prize stays chosen.</summary>
    public IEnumerator OpenTask(GachaDetailInfo info)
    {
        Object.Active = true;
        if (info != gachaDetailInfo || info.box_flg)
            ShowPrizes(info);
        else
            DispUpdate();
        yield return UIUtil.Wakeup(Object);
    }

    public override bool OnBackKey()
    {
        OnCloseButton();
        return true;
    }

    public override void SelectFirstObject() => (selectBar?.button ?? closeButton).Select();

    public override void SelectCancelObject() => closeButton.Select();

    protected override void OnCreate()
    {
        boxButtonText.Value = GetStringTable(ItemDetailUI82);
        closeButton.OnClick.Add(OnCloseButton);
        killButton.OnClick.Add(() => killAction());
        resetButton.OnClick.Add(preview.previewPanel.onClickReset.Raise);
        boxButton.OnClick.Add(() => StartTask(ShowBoxContent(selectBar!.ItemElement)));
        voice = Object.GetOrAdd<VoiceSample>();
        iconButton.OnClick.Add(() =>
        {
            if (dispMode == DISP_MODE.SOUND)
            {
                voice.Play(selectBar!.ItemElement, iconButton);
                return;
            }
            dispMode = dispMode == DISP_MODE.DETAIL ? DISP_MODE.PREVIEW : DISP_MODE.DETAIL;
            DispUpdate();
        });
    }

    void ShowPrizes(GachaDetailInfo info)
    {
        gachaDetailInfo = info;
        selectBar = null;
        dispMode = DISP_MODE.DETAIL;
        titleText.Value = $"{info.name.Replace('\n', ' ')}: {GetStringTable(PaidShopUI12)}";
        itemList.Content!.Object.ClearCopies();
        // Boxes list each piece of a prize separately. Equal pieces are combined in one row.
        foreach (var pieces in (info.gacha_prize ?? []).GroupBy(prize => prize.product_id))
        {
            if (GlobalResources.instance.itemData.Find(pieces.First().game_id) is not { } item)
                continue;
            var row = protoItemBar.AddCopy();
            row.Show(item, pieces.First().product_name ?? item.jpName, pieces.Sum(piece => Math.Max(piece.stack, 0)), info.box_flg ? pieces.Count() : 0);
            row.button.OnClick.Add(() => OnItemBar(row));
            row.button.GetOrAddComponent<PressedByFocus>().next = iconButton;
            if (selectBar is null)
                OnItemBar(row);
        }
        itemList.VerticalNormalizedPosition = 1;
    }

    void OnItemBar(ShopLineupItemBar row)
    {
        if (selectBar == row)
            return;
        if (selectBar.Exists())
            SelectBar.Select(selectBar.Object, false);
        selectBar = row;
        SelectBar.Select(row.Object, true);
        var item = row.ItemElement;
        var hasLook = item.isPrev || item.isFurniture;
        dispMode = item.isVoice ? DISP_MODE.SOUND : item.isDefaultPreview || item.isFurniture ? DISP_MODE.PREVIEW : hasLook ? dispMode : DISP_MODE.DETAIL;
        RestartTask(ref detailTask, detail.Show(item));
        iconButton.Object.Active = hasLook || item.isVoice;
        boxButton.Object.Active = ItemPreviewListController.IsBox(item);
        DispUpdate();
    }

    void DispUpdate()
    {
        // The preview has to be active before it loads a model, because inactive objects run no coroutines.
        previewRoot.Active = dispMode == DISP_MODE.PREVIEW;
        var isPreview = previewRoot.Active && preview.ShowItem(selectBar?.ItemElement);
        if (!isPreview)
            preview.StopAllViewer();
        previewRoot.Active = isPreview;
        detail.Object.Active = !isPreview;
        switchButtonText.Value = GetStringTable(dispMode == DISP_MODE.SOUND ? ACShopMainUI52 : isPreview ? GuildRoomUI35 : GuildRoomUI36);
    }

    static IEnumerator ShowBoxContent(ItemElement box)
    {
        yield return ItemPreviewListController.BoxContentListTask(box, null, () =>
        {
            if (PaidShopManager.window.Exists())
                UIManager.MainUIVisible = false;
        });
    }

    void OnCloseButton()
    {
        preview.StopAllViewer();
        voice.Stop();
        StartTask(UIUtil.Sleep(Object));
    }
}

/// <summary>A row with a prize. Draws with a limited number of pieces also show how many are left.</summary>
public sealed class ShopLineupItemBar : Component
{
    [Bound] ItemIcon itemIcon = null!;
    [Bound] Text itemNameText = null!, numberText = null!;

    [field: Bound] public Button button { get; } = null!;

    public ItemElement ItemElement { get; private set; } = null!;

    /// <param name="item">Item to show.</param>
    /// <param name="name">Name of the prize in this draw.</param>
    /// <param name="left">Number of pieces left.</param>
    /// <param name="total">Number of pieces at the beginning; 0 for draws without a limit.</param>
    public void Show(ItemElement item, string name, int left, int total)
    {
        ItemElement = item;
        itemIcon.SetItemInfo(item);
        itemNameText.Value = name;
        numberText.Value = total > 0 ? $"{left}/{total}" : "";
        if (total == 0 || left > 0)
            return;
        itemIcon.SetDarkColor();
        itemNameText.Color = UIUtil.DefaultUnavailableColor;
        numberText.Color = UIUtil.DefaultUnavailableColor;
    }
}
