/*
 * Shows the chosen item as text or as a model, with a button that switches between the two.
 * ShowItem picks a viewer by the kind of item, starts it and hands it to Show, which turns the
 * other viewers off, sets the text and offers the button only if there is a viewer. OnCreate uses
 * the same path with no viewer, for the time before an item is chosen.
 */
using GELM.Preview;
using static StringTable.TableData;

// Description or preview of the chosen item.
public partial class ItemExchangeContentView
{
    [Bound] ItemCell _chosenCell = null!;
    [Bound] Button _descSwitchButton = null!;
    [Bound] Text _descriptionToggleText = null!;
    [Bound] SceneObject _previewRootObj = null!, _descriptionRootObj = null!;
    [Bound] ModelViewer _modelViewer = null!;
    [Bound] PetViewer _petViewer = null!;
    [Bound] AvatarViewer _avatarViewer = null!;
    [Bound] Text _descriptionText = null!;

    /// <summary>
    /// Has no field of its own: the preview object's active flag is the state, and the setter keeps
    /// the description in the opposite state.
    /// </summary>
    public bool previewEnable
    {
        get => _previewRootObj.Active;
        private set
        {
            _previewRootObj.Active = value;
            _descriptionRootObj.Active = !value;
            _descriptionToggleText.Value = StringTable.GetStringTable(value ? GuildRoomUI35 : GuildRoomUI36);
        }
    }

    /// <param name="item">The chosen item.</param>
    /// <param name="whyNot">Reason why the player cannot get the item, and how to change that; empty if they can.</param>
    public void ShowItem(ItemElement item, string whyNot = "")
    {
        _chosenCell.Object.Active = true;
        _chosenCell.SetInfo(new(item, styleBonusRate: 0));
        if (item.isFurniture)
        {
            var furniture = new MyRoomFurnitureStatusPreveiwInfo(item.generalValue1, 0);
            _modelViewer.PreviewStart(furniture.preview_starter);
            Show(_modelViewer, furniture.status_text, isOpen: false);
        }
        else if (item.isPet)
        {
            _petViewer.PreviewStart(item.generalValue1);
            Show(_petViewer, PetUtil.GetPetStatusEffect(PetUtil.GetPetsElement(item.generalValue1), 1), isOpen: false);
        }
        else
            Show(CanTryOn(item) ? _avatarViewer : null, ItemDescription.CreateDescription(item), item.isDefaultPreview);
        // Has to come after the branches above, because Show replaces the whole text.
        if (whyNot.Length > 0)
            _descriptionText.Value = $"{whyNot}\n\n{_descriptionText.Value}";
    }

    protected override void OnCreate()
    {
        _chosenCell.Object.Active = false;
        Show(null, StringTable.GetStringTable(ItemSelectUI2), isOpen: false);
        _descSwitchButton.OnClick.Add(() => previewEnable = !previewEnable);
    }

    // Equipment that is no costume can be tried on as well, though its description is shown first.
    bool CanTryOn(ItemElement item)
    {
        // PreviewStart is more than a test: it starts the preview, and only its null result means
        // that there is nothing to show.
        if (!item.isPrev)
            return _avatarViewer.PreviewStart(item) is not null;
        _avatarViewer.ShowItem(item);
        return true;
    }

    void Show(BaseViewer? viewer, string description, bool isOpen)
    {
        // A null viewer equals none of the three, so all of them are turned off.
        foreach (var one in (BaseViewer[])[_avatarViewer, _petViewer, _modelViewer])
        {
            one.enablePreview = one == viewer;
            one.Object.Active = one == viewer;
        }
        _descriptionText.Value = description;
        _descSwitchButton.Object.Active = viewer is not null;
        // Without a viewer the description is shown whatever isOpen says, since the button to
        // switch back is hidden.
        previewEnable = viewer is not null && isOpen;
    }
}
