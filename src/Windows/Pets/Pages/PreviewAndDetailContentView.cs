using GELM.Preview;
using static StringTable.TableData;

/// <summary>Page with a preview of a pet, and its description beside it.</summary>
public abstract class PreviewAndDetailContentView : FrameContentViewAbstract
{
    /// <summary>Border between preview and description, as a share of the width.</summary>
    const float Middle = 0.45f;

    [Bound] Button _descSwitchButton = null!;
    [Bound] Text _descSwitchButtonText = null!;
    [Bound] SceneObject _previewRoot = null!, _detailInfoRoot = null!;
    [Bound] PetViewer _modelViewer = null!;
    [Bound] Text _detailInfoText = null!;

    public Button descSwitchButton => _descSwitchButton;

    /// <summary>Kind of pet that the preview shows or is loading.</summary>
    public int CurrentPreviewPetNo { get; private set; }

    /// <summary>
    /// Whether the preview takes up the whole page, without the description. The button's text names the state that it switches to.
    /// </summary>
    public bool previewEnable
    {
        get => !_detailInfoRoot.Active;
        set
        {
            _detailInfoRoot.Active = !value;
            _previewRoot.Rect.AnchorMax = new(value ? 1 : Middle, 1);
            _descSwitchButtonText.Value = StringTable.GetStringTable(value ? PetManageUI7 : PetManageUI6);
        }
    }

    public virtual void PreviewStart(PetsElement petElement)
    {
        _descSwitchButton.Object.Active = true;
        ShowPicture(true);
        if (petElement.pet_no == CurrentPreviewPetNo)
            _modelViewer.ResetPreviewSpace();
        else
            _modelViewer.PreviewStart(petElement);
        CurrentPreviewPetNo = petElement.pet_no;
        _modelViewer.enablePreview = true;
    }

    /// <summary>Hides the preview. Only the description remains.</summary>
    public virtual void PreviewStop()
    {
        _modelViewer.enablePreview = false;
        previewEnable = false;
        _descSwitchButton.Object.Active = false;
        ShowPicture(false);
    }

    public virtual void SetDetailInfo(string text) => _detailInfoText.Value = text;

    protected override void OnCreate()
    {
        base.OnCreate();
        _descSwitchButton.OnClick.Add(() => previewEnable = !previewEnable);
        previewEnable = true;
    }

    void ShowPicture(bool hasPet)
    {
        _previewRoot.Active = hasPet;
        _detailInfoRoot.Rect.AnchorMin = new(hasPet ? Middle : 0, 0);
    }
}
