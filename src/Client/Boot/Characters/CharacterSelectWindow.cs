using System.Collections;
using GELM.Preview;
using static StringTable.TableData;

namespace GELM;

/// <summary>Window with a column of the account's characters, and a preview of the selected one.</summary>
public sealed partial class CharacterSelectWindow : UIPanel
{
    public sealed class CharaSelectEvent : GameEvent<ChrListResponsePacket.LoginCharacterInfo>;

    [Bound] Button _backButton = null!, _okButton = null!, _helpButton = null!, _deleteButton = null!;
    [Bound] Text _titleLabel = null!, _backButtonLabel = null!, _okButtonLabel = null!, _deleteButtonLabel = null!;
    [Bound] CharacterSelectBar _barTemplate = null!;
    [Bound] ScrollView _scroll = null!;
    [Bound] AvatarViewer _viewer = null!;
    readonly List<CharacterSelectBar> _barList = [];

    public CharacterSelectBar? selectedBar { get; private set; }

    public GameEvent onClickBack => _backButton.OnClick;
    public GameEvent onClickHelp => _helpButton.OnClick;
    public GameEvent onClickDelete => _deleteButton.OnClick;
    public GameEvent onClickOk => _okButton.OnClick;
    public CharaSelectEvent onClickBar { get; } = new();
    public GameEvent onClickUnlockSlot { get; } = new();
    public GameEvent onClickCreate { get; } = new();

    public override bool OnBackKey()
    {
        _backButton.OnClick.Raise();
        return true;
    }

    // An account without characters can only create one.
    public override void SelectFirstObject() => (selectedBar.Exists() || _barList.Count == 0 ? _okButton : _barList[0].button).Select();

    public override void SelectCancelObject() => _backButton.Select();

    /// <summary>Fills the list with the characters, followed by free slots and, if available, a slot for purchase.</summary>
    public void SetCharaList(ChrListResponsePacket list, bool validExtension)
    {
        var characters = list.inCharaInfo!;
        while (_barList.Count < list.inChrMax + (validExtension ? 1 : 0))
            _barList.Add(NewBar());
        for (var i = 0; i < _barList.Count; i++)
        {
            if (i == list.inChrMax && validExtension)
                _barList[i].SetExtension();
            else
                _barList[i].SetInfo(i < characters.Length ? characters[i] : default);
            // Passing over a free slot must not create a character.
            _barList[i].button.Get<PressedByFocus>()!.Enabled = _barList[i].type == CharacterSelectBar.Type.Chara;
            _barList[i].Object.Active = i < list.inChrMax || i == list.inChrMax && validExtension;
        }
    }

    public void SetSelect(int charaNo, bool withScroll)
    {
        SelectBar.Deselect(selectedBar);
        selectedBar = charaNo < 1 ? null : _barList.Find(bar => bar.info.inCharaNo == charaNo);
        SelectBar.Select(selectedBar, true);
        _scroll.ChosenRow = selectedBar?.button;
        _okButton.Interactable = _deleteButton.Interactable = selectedBar.Exists();
        if (!selectedBar.Exists())
            CanvasManager.instance.LeadTo(_barList.FirstOrDefault()?.button);
        else if (withScroll)
            StartTask(ScrollTo(selectedBar));
    }

    /// <summary>
    /// Shows a character in the preview; null clears the preview. The returned coroutine ends when the character is visible.
    /// </summary>
    public TaskHandle? SetPreview(ChrAvatar2ResponsePacket? avatarRecord)
    {
        if (avatarRecord is not null)
            return _viewer.PreviewStart(new AvatarDisplay(avatarRecord, AvatarUtil.GetEquipId));
        _viewer.PreviewEnd();
        return null;
    }

    public void SetHelpButtonActive(bool active) => _helpButton.Object.Active = active;

    protected override void OnCreate()
    {
        _barTemplate.Object.Active = false;
        _titleLabel.Value = StringTable.GetStringTable(CharacterSelectUI2);
        _backButtonLabel.Value = StringTable.GetStringTable(CharacterSelectUI5);
        _deleteButtonLabel.Value = StringTable.GetStringTable(CharacterSelectUI3);
        _okButtonLabel.Value = StringTable.GetStringTable(CharacterSelectUI6);
    }

    protected override void OnStart() => _viewer.enablePreview = true;

    CharacterSelectBar NewBar()
    {
        var bar = _barTemplate.AddCopy(_scroll.Content!.Object);
        bar.onClick.Add(OnClick);
        bar.button.GetOrAddComponent<PressedByFocus>().next = _okButton;
        bar.button.Navigation.Right = _okButton;
        return bar;
    }

    void OnClick(CharacterSelectBar bar)
    {
        switch (bar.type)
        {
            case CharacterSelectBar.Type.Empty: onClickCreate.Raise(); break;
            case CharacterSelectBar.Type.Extension: onClickUnlockSlot.Raise(); break;
            default: onClickBar.Raise(bar.info); break;
        }
    }

    // Scrolls to a slot in the next frame, when the new slots have been laid out.
    IEnumerator ScrollTo(CharacterSelectBar bar)
    {
        yield return null;
        Morvik.Util.GelmUtil.ScrollToChil(_scroll, bar.Object, 1);
    }
}
