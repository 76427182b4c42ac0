using GELM.Preview;
using static StringTable.TableData;

/// <summary>A page that shows a pet, and tells beside it what it can do.</summary>
public abstract class PreviewAndDetailContentView : FrameContentViewAbstract
{
    /// <summary>Where the picture ends and the words begin, as a share of the width.</summary>
    const float Middle = 0.45f;

    [Bound] Button _descSwitchButton = null!;
    [Bound] Text _descSwitchButtonText = null!;
    [Bound] SceneObject _previewRoot = null!, _detailInfoRoot = null!;
    [Bound] PetViewer _modelViewer = null!;
    [Bound] Text _detailInfoText = null!;

    public Button descSwitchButton => _descSwitchButton;

    /// <summary>The kind that the viewer shows, or is about to.</summary>
    public int CurrentPreviewPetNo { get; private set; }

    /// <summary>Whether the pet has all the room. The button names what else there is.</summary>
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

    /// <summary>There is no pet to be shown, only something to be told.</summary>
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
