using GELM.Preview;
using static StringTable.TableData;

/// <summary>A page that shows a pet, or tells what it can do.</summary>
public abstract class PreviewAndDetailContentView : FrameContentViewAbstract
{
    [Bound] Button _descSwitchButton = null!;
    [Bound] Text _descSwitchButtonText = null!;
    [Bound] SceneObject _previewRoot = null!, _detailInfoRoot = null!;
    [Bound] PetViewer _modelViewer = null!;
    [Bound] Text _detailInfoText = null!;

    public Button descSwitchButton => _descSwitchButton;

    /// <summary>The kind that the viewer shows, or is about to.</summary>
    public int CurrentPreviewPetNo { get; private set; }

    /// <summary>Whether the pet itself is shown. The button names what else there is.</summary>
    public bool previewEnable
    {
        get => _previewRoot.Active;
        set
        {
            (_previewRoot.Active, _detailInfoRoot.Active) = (value, !value);
            _descSwitchButtonText.Value = StringTable.GetStringTable(value ? PetManageUI7 : PetManageUI6);
        }
    }

    public virtual void PreviewStart(PetsElement petElement)
    {
        _descSwitchButton.Object.Active = true;
        if (petElement.pet_no == CurrentPreviewPetNo)
            _modelViewer.ResetPreviewSpace();
        else
            _modelViewer.PreviewStart(petElement);
        CurrentPreviewPetNo = petElement.pet_no;
        _modelViewer.enablePreview = true;
    }

    /// <summary>There is no pet to be shown, only something to be told.</summary>
    public virtual void PreviewStop() => _modelViewer.enablePreview = previewEnable = _descSwitchButton.Object.Active = false;

    public virtual void SetDetailInfo(string text) => _detailInfoText.Value = text;

    protected override void OnCreate()
    {
        base.OnCreate();
        _descSwitchButton.OnClick.Add(() => previewEnable = !previewEnable);
        previewEnable = true;
    }
}
