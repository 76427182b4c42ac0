/*
 * Shows the gift pets as rows and reports the player's choice through resultAction. StartWindow
 * resolves the configured numbers and opens the page, OnStartContent fills it, and a click travels
 * from the row through the view's onClickBar to OnClickBar. OkTask then fetches the gains, asks
 * for confirmation and requests the pet from the server. It holds taskBlockGroup meanwhile, so
 * further clicks on rows and the back button do nothing.
 */
using System.Collections;
using GELM.Preview;
using static DialogBase;
using static ServerApiResult;
using static StringTable.TableData;

/// <summary>Lets newcomers choose their first pet.</summary>
public sealed class PetFirstSelectController : FrameWindowController
{
    /// <summary>Pets to choose from. The player gets one of them as a gift.</summary>
    public List<PetsElement> petEleList { get; } = [];

    /// <summary>Called once with the chosen pet, or null if none was chosen.</summary>
    public Action<PetsElement?>? resultAction { get; private set; }

    /// <summary>
    /// True from the moment OkTask starts fetching the gains until its last dialog is closed or the
    /// player declines.
    /// </summary>
    public bool isBusy => taskBlockGroup.isBlocking;
    public override string frameTitle => StringTable.GetStringTable(PetSellUI15);

    public static PetFirstSelectController Create(Action<PetsElement?>? resultAction, FrameWindowNavigation? navigation = null)
    {
        var window = Create<PetFirstSelectController>(navigation);
        window.resultAction = resultAction;
        return window;
    }

    protected override IEnumerator StartWindow()
    {
        // A number without an entry in petsData gives null, which OfType drops, so the list can be
        // shorter than the configured one but keeps its order.
        petEleList.AddRange(GlobalResources.instance.constData.firstGiftPets.Select(no => GlobalResources.instance.petsData.Find(no)).OfType<PetsElement>());
        AddCategory(1, "", PetFirstSelectContentView.resourcePath, UiWindowNameEnum.PetManageWindow);
        SelectCategoryByIndex(0);
        frameWindowNavigation.PushFrameWindow(this, false);
        yield break;
    }

    public override void OnStartContent(CategoryInfo info)
    {
        var view = (PetFirstSelectContentView)info.contentView!;
        view.SetList(petEleList);
        view.onClickBar.Add(OnClickBar);
    }

    public override void OnClickBackButton()
    {
        if (isBusy)
            return;
        // Null stands for no choice. It is reported before the base handles the button, so that a
        // caller who waits for the window to go already has the result.
        resultAction?.Invoke(null);
        base.OnClickBackButton();
    }

    public void OnClickBar(PetsElement ele)
    {
        if (!isBusy)
            StartTask(OkTask(ele));
    }

    IEnumerator OkTask(PetsElement ele)
    {
        // Declining leaves through this block too, which releases it, and the window stays open
        // for another choice.
        using (taskBlockGroup.Block())
        {
            var gain = "";
            var isMeant = false;
            // Starts as a failure, so a request that ends without an answer is reported as one.
            var result = GAMEAPIRESULT_FAIL;
            // Asks for the gains at level 1. If there are none, the text stays empty and the
            // question shows a blank line in its place.
            yield return CommonUtilBase.WhileConnecting(CommonApi.PetGetStatusEffectStart(
                info => gain = info is { } values ? PetUtil.GetPetStatusWording(values, true) : "", ele.pet_no, 1));
            yield return YesNoDialog.Create(isYes => isMeant = isYes, StringTable.GetStringTable(PetManageUI14),
                $"{ele.pet_name}\n{gain}\n{StringTable.GetStringTable(PetManageUI20)}", BackgroundType.Tint);
            if (!isMeant)
                yield break;
            yield return CommonUtilBase.WhileConnecting(CommonApi.PetDrawFromSpecialEventStart(answer => result = answer, ele.pet_no));
            // On failure, a text from NoRoomText comes first, and PetManageUI18 is the general
            // message if it has none for this result.
            yield return OkDialog.Tell(PetManageUI14, result == GAMEAPIRESULT_OK ? PetManageUI19 : NoRoomText.Of(result) ?? PetManageUI18);
        }
        resultAction?.Invoke(ele);
        // Calls the base directly: this class's own OnClickBackButton would invoke resultAction a
        // second time, with null, and so overwrite the choice just reported.
        base.OnClickBackButton();
    }
}

public sealed class PetFirstSelectContentView : FrameContentViewAbstract
{
    public sealed class BarClickEvent : GameEvent<PetsElement>;

    public const string resourcePath = "GELM/Pet/PetFirstSelectContentView";

    [Bound] Text _descLabel = null!;
    [Bound] PetFirstSelectBar _barTemplate = null!;

    public List<PetFirstSelectBar> barInstanceList { get; } = [];
    public BarClickEvent onClickBar { get; } = new();

    /// <summary>Shows a row for each pet.</summary>
    public void SetList(IReadOnlyList<PetsElement> eles)
    {
        // Rows are added up to the number of pets and kept for later calls, so the click handler
        // is attached once per row.
        while (barInstanceList.Count < eles.Count)
        {
            var bar = _barTemplate.Object.Clone(_barTemplate.Object.Parent).Get<PetFirstSelectBar>()!;
            // The pet is read at the time of the click, so a reused row reports the one it shows
            // now. Rows without a pet are inactive and cannot be clicked.
            bar.onClick.Add(clicked => onClickBar.Raise(clicked.data!));
            barInstanceList.Add(bar);
        }
        // Surplus rows are hidden and emptied. With three rows and two pets, the row at index 2
        // becomes inactive and its data null.
        for (var i = 0; i < barInstanceList.Count; i++)
        {
            barInstanceList[i].Object.Active = i < eles.Count;
            barInstanceList[i].data = eles.ElementAtOrDefault(i);
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _descLabel.Value = StringTable.GetStringTable(PetManageUI16);
        _barTemplate.Object.Active = false;
    }
}

/// <summary>Row for one of the first pets, with a preview.</summary>
public sealed class PetFirstSelectBar : ButtonControlBase<PetFirstSelectBar>
{
    [Bound] PetViewer _preview = null!;
    [Bound] Text _nameLabel = null!, _rankLabel = null!, _descLabel = null!, _gainLabel = null!;
    [Bound] AtlasImage _rankIcon = null!;

    /// <summary>
    /// Setting null blanks the labels and turns the preview off; the rank icon keeps its sprite.
    /// Setting a pet also starts its preview and shows its gains at level 1.
    /// </summary>
    public PetsElement? data
    {
        get;
        set
        {
            field = value;
            _preview.enablePreview = value is not null;
            _nameLabel.Value = value?.pet_name ?? "";
            _rankLabel.Value = value is null ? "" : $"{value.rank}";
            _descLabel.Value = value?.pet_desc ?? "";
            _gainLabel.Value = value is null ? "" : PetUtil.GetPetStatusWording(value.StatusAt(1), false);
            if (value is null)
                return;
            _preview.PreviewStart(value);
            SpritePackManager.instance.GetSprite(_rankIcon, SpritePackManager.AtlasType.Icon, ItemData.GetRankIconPath(value.rank));
        }
    }
}
