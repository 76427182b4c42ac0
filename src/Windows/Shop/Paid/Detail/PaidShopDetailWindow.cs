/*
 * Fills one window with either a prize draw or a product, and reports clicks through events
 * instead of buying anything itself. A caller sets the content with SetGachaInfo or
 * SetProductInfo, runs OpenTask, later CloseTask, and clears the content with ReleaseInfo. Which
 * of gachaDetailInfo and productData is set decides what the shared parts show. Clicks on the
 * list, details and payment buttons are dropped while isBusy or isManagerBusy() is true.
 */
using System.Collections;
using GELM.Preview;
using ImageType = PaidShopImageInfo.ImageType;
using static StringTable;
using static StringTable.TableData;

namespace PaidShop;

/// <summary>Shows the details of a prize draw or product. The code that opened the window handles the purchase.</summary>
public sealed partial class PaidShopDetailWindow : Component
{
    /// <summary>Aspect ratio from which on a picture fills the whole width.</summary>
    const float WideRatio = 1.77f;

    [Bound] Text _titleText = null!;
    [Bound] FactText _descriptionText = null!;
    [Bound] Text _detailText = null!;
    [Bound] Text _listText = null!;
    [Bound] SceneObject _gachaRoot = null!;
    [Bound] SceneObject _buyRoot = null!;
    [Bound] SceneObject _tagRoot = null!;
    [Bound] SceneObject _tagTemplate = null!;
    [Bound] Button _detailButton = null!;
    [Bound] Button _listButton = null!;
    [Bound] Button _prevButton = null!;
    [Bound] Button _nextButton = null!;
    [Bound] SceneObject _extraGemTypeIcon = null!;
    [Bound] RawImage _fullscreenImage = null!;
    [Bound] RawImage _iconImage = null!;
    [Bound] ScrollView _scrollView = null!;
    [Bound] PaidShopDetailWindowSwipe _swipeComponent = null!;
    [Bound] GachaPreviewMode preview = null!;
    PaidShopImageManager? images;
    string picture = "";

    public bool isBusy { get; private set; }
    public GachaDetailInfo? gachaDetailInfo { get; private set; }
    public ProductData? productData { get; private set; }

    /// <summary>Whether a purchase or another action is running, so that clicks are ignored.</summary>
    public Func<bool> isManagerBusy { get; set; } = () => false;

    public GameEvent onClickPrev => _swipeComponent.onClickPrev;
    public GameEvent onClickNext => _swipeComponent.onClickNext;

    /// <summary>The control selected first with a gamepad.</summary>
    public Selectable? firstControl => productData is not null ? _buyButton : Array.Find(_gachaButtons, button => button.Object.Active && button.button.Interactable)?.button;

    /// <summary>Creates the window so that it fills its parent.</summary>
    public static PaidShopDetailWindow Create(SceneObject parent)
    {
        var window = UIUtil.CreateUI<PaidShopDetailWindow>("GELM/PaidShop/DetailWindow", parent);
        var place = window.Object.Rect;
        place.AnchorMin = Vector2.Zero;
        place.AnchorMax = Vector2.One;
        place.AnchoredPosition = Vector2.Zero;
        place.SizeDelta = Vector2.Zero;
        return window;
    }

    /// <summary>
    /// Expects productData to be null, because this method does not clear it and firstControl looks
    /// at it first. ReleaseInfo clears both kinds of content.
    /// </summary>
    public void SetGachaInfo(PaidShopImageManager imageManager, GachaDetailInfo info)
    {
        gachaDetailInfo = info;
        _titleText.Value = info.name.Replace('\n', ' ');
        _descriptionText.Value = info.explain1;
        _listButton.Object.Active = true;
        _gachaRoot.Active = true;
        // The details button opens this page in DetailTask, so it is hidden if there is no
        // address.
        _detailButton.Object.Active = info.probability_url.Length > 0;
        _buyRoot.Active = false;
        UpdateTag();
        SetGachaButton();
        SetSpinCount();
        // A prize draw has no single item to show, so null hides the item icon.
        ShowThing(null);
        Request(imageManager, info.banner_img_url, info.icon_img_url);
        LeadLesson(info);
    }

    /// <summary>
    /// Expects gachaDetailInfo to be null, because UpdateTag and SetSpinCount would otherwise still
    /// use the prize draw.
    /// </summary>
    public void SetProductInfo(PaidShopImageManager imageManager, ProductData info)
    {
        productData = info;
        var item = GlobalResources.instance.itemData.Find(info.game_id);
        _titleText.Value = info.name.Replace('\n', ' ');
        // A text of "0" counts as no text, just like an empty one. The description then comes from
        // the item data, depending on the kind of item, and stays empty if the item is unknown.
        _descriptionText.Value = info.explain1 is { Length: > 0 } and not "0" ? info.explain1
            : item is null ? ""
            : item.isVoice || item.isEmotion ? item.jpDescription
            : item.isFurniture ? ItemDescription.CreateFurnitureDescription(item)
            : ItemDescription.CreateDescription(item);
        _listButton.Object.Active = false;
        _detailButton.Object.Active = false;
        _gachaRoot.Active = false;
        _buyRoot.Active = true;
        UpdateTag();
        // Without a prize draw, this hides the four lines with draw counts that an earlier prize
        // draw may have left visible.
        SetSpinCount();
        // Needs productData, which is set above, for the coin image, the price and the limit.
        SetStack(item);
        ShowThing(item);
        Request(imageManager, info.detail_img_url, info.icon_img_url);
    }

    /// <summary>
    /// Rebuilds the tags from the current content. Without content, the list is empty and the whole
    /// row is hidden.
    /// </summary>
    public void UpdateTag()
    {
        var tags = gachaDetailInfo is { } gacha ? PaidShopUtil.GetTagString(gacha) : productData is { } product ? PaidShopUtil.GetTagString(product) : [];
        _tagRoot.ClearCopies();
        foreach (var tag in tags)
            _tagTemplate.AddCopy().GetBelow<Text>()!.Value = tag;
        _tagRoot.Active = tags.Count > 0;
    }

    /// <summary>
    /// A normalized position of 1 is the top of the scroll view.
    /// </summary>
    public void UpdateLayout() => _scrollView.VerticalNormalizedPosition = 1;

    /// <summary>Scrolls back to the current page after an unfinished swipe.</summary>
    public void UpdateBounds() => _swipeComponent.PageResetAnimation();

    /// <param name="side">Side from which the new page slides in if another one is shown: 1 for right, -1 for left.</param>
    public IEnumerator OpenTask(int side)
    {
        isBusy = true;
        // A window that is already open only starts the slide and does not wait for it, so isBusy
        // is cleared again at once. A hidden window is busy until it has been woken up.
        if (Object.Active)
            _swipeComponent.PageChangeAnimation(side);
        else
            yield return UIUtil.Wakeup(Object);
        isBusy = false;
    }

    public IEnumerator CloseTask()
    {
        isBusy = true;
        yield return UIUtil.Sleep(Object);
        // The page is moved back to the middle after the window is hidden, so that the jump is not
        // seen.
        _swipeComponent.ResetPosition();
        isBusy = false;
    }

    /// <summary>Clears the window and releases its picture.</summary>
    public void ReleaseInfo()
    {
        // The request is cancelled with the same callback and picture it was made with, so this
        // has to happen before both fields are cleared.
        images?.CancelRequestImage(OnLoadedImage, picture);
        images = null;
        picture = "";
        gachaDetailInfo = null;
        productData = null;
        _fullscreenImage.Texture = null;
        _iconImage.Texture = null;
        _fullscreenImage.Object.Active = false;
        _iconImage.Object.Active = false;
        preview.StopAllViewer();
        // Runs after both kinds of content are null, so that it removes the tags.
        UpdateTag();
    }

    protected override void OnCreate()
    {
        _listText.Value = GetStringTable(PaidShopUI12);
        _detailText.Value = GetStringTable(PaidShopUI11);
        _fullscreenImage.Object.Active = false;
        _iconImage.Object.Active = false;
        _prevButton.OnClick.Add(onClickPrev.Raise);
        _nextButton.OnClick.Add(onClickNext.Raise);
        _listButton.OnClick.Add(() => StartFor(gachaDetailInfo, ListTask));
        _detailButton.OnClick.Add(() => StartFor(gachaDetailInfo, DetailTask));
        WireDraws();
        WireProduct();
    }

    /// <summary>
    /// The list of prizes is created on first use and kept for later prize draws, so it may not
    /// exist here.
    /// </summary>
    protected override void OnDestroy()
    {
        if (shopLineupWindow.Exists())
            shopLineupWindow.Object.Destroy();
    }

    /// <summary>
    /// Runs a task for the prize draw shown at the time of the click, and keeps the window busy
    /// until it ends. Does nothing for a product, where the argument is null.
    /// </summary>
    void StartFor(GachaDetailInfo? gacha, Func<GachaDetailInfo, IEnumerator> task)
    {
        if (isBusy || isManagerBusy() || gacha is null)
            return;
        isBusy = true;
        StartTask(Run());

        IEnumerator Run()
        {
            // ListTask can end early if there are no prizes. The finally block clears isBusy then
            // too, and also if the task throws.
            try
            {
                yield return task(gacha);
            }
            finally
            {
                isBusy = false;
            }
        }
    }

    /// <summary>
    /// Prefers the banner and falls back to the icon. The choice is stored in the fields so that
    /// ReleaseInfo can cancel this very request.
    /// </summary>
    void Request(PaidShopImageManager imageManager, string banner, string icon)
    {
        images = imageManager;
        picture = banner.Length > 0 ? banner : icon;
        imageManager.RequestImage(OnLoadedImage, banner.Length > 0 ? ImageType.Banner : ImageType.Icon, picture);
    }

    void OnLoadedImage(Texture? texture)
    {
        // The picture arrives later, when the window may have been destroyed or loading may have
        // failed.
        if (!this.Exists() || texture is null)
            return;
        // The cast avoids integer division. A picture of 1920 x 1080 has a ratio of about 1.78 and
        // fills the width, while one of 1024 x 1024 has 1 and goes to the smaller image.
        var view = (float)texture.Width / texture.Height > WideRatio ? _fullscreenImage : _iconImage;
        view.Texture = texture;
        view.Object.Active = true;
    }

    /// <summary>
    /// During a tutorial, points the player to the close button if the lesson has reached that
    /// step, or else to the first payment button, but only for the prize draw that the lesson is
    /// about.
    /// </summary>
    void LeadLesson(GachaDetailInfo info)
    {
        if (PaidShopManager.tutorialTask is not { } lesson || PaidShopManager.window is not { } window)
            return;
        if (lesson.CheckStep(TutorialTaskAbstract.BaseStep.ToClose))
            lesson.SetFocus(window, window.frameArea.close, null);
        else if (info.gacha_id == lesson.targetGachaInfo?.gacha_id)
            lesson.SetFocus(window, _gachaButtons[0].button, null);
    }
}
