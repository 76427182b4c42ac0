/*
 * Shows deleted characters as a list of bars with an avatar preview. SetList builds the bars and
 * raises onClickBar for the first character, just as a click does later. The view does not react
 * to that event itself: the listener has to call SetSelect and SetPreview, and must be attached
 * before SetList runs.
 */
using GELM.Preview;
using SystemExtension.GameNumber;
using static DeleteChrListResponse;
using static StringTable.TableData;

/// <summary>Page with the deleted characters and a preview of the chosen one.</summary>
public sealed class RestoreCharacterContentView : FrameContentViewAbstract
{
    public const string resourcePath = "GELM/RestoreCharacter/RestoreCharacterContentView";

    [Bound] RestoreCharacterBar _barTemplate = null!;
    [Bound] Text _noneText = null!;
    [Bound] AvatarViewer _preview = null!;

    readonly List<RestoreCharacterBar> barInstanceList = [];

    [field: Bound] public Button okButton { get; } = null!;
    public GameEvent<DeleteCharacterInfo> onClickBar { get; } = new();

    /// <summary>Lists the characters and chooses the first.</summary>
    public void SetList(DeleteCharacterInfo[] charas)
    {
        // Bars are only added, and those of an earlier call stay, so a page is to be filled once.
        foreach (var chara in charas)
        {
            var bar = _barTemplate.AddCopy();
            bar.data = chara;
            bar.onClick.Add(clicked => onClickBar.Raise(clicked.data));
            bar.button.GetOrAddComponent<PressedByFocus>().next = okButton;
            barInstanceList.Add(bar);
        }
        _noneText.Object.Active = charas.Length == 0;
        _preview.Object.Active = charas.Length > 0;
        okButton.Interactable = charas.Length > 0;
        if (charas.Length > 0)
            onClickBar.Raise(charas[0]);
    }

    /// <summary>
    /// Compares numbers, so exactly the bars with the given character's number are marked and the
    /// others lose their mark.
    /// </summary>
    public void SetSelect(DeleteCharacterInfo chara) => barInstanceList.ForEach(bar => SelectBar.Select(bar, bar.data.number == chara.number));

    public void SetPreview(DeleteCharacterInfo chara) => _preview.PreviewStart(new AvatarDisplay(chara, AvatarUtil.GetEquipId));
}

public sealed class RestoreCharacterBar : ButtonControlBase<RestoreCharacterBar>
{
    [Bound] Text _nameLabel = null!, _profileLabel = null!;

    public DeleteCharacterInfo data
    {
        get;
        set
        {
            field = value;
            // Escaped so that characters in a name are not read as markup; a missing name becomes
            // empty text.
            _nameLabel.Value = Markup.Escape(value.name ?? "");
            _profileLabel.Value = $"{StringTable.GetStringTable(CharacterSelectUI26, value.number.DigitText())}\n"
                + $"Lv{value.level} {GlobalResources.instance.jobData.GetFullName(value.feature_no)}";
        }
    }
}
