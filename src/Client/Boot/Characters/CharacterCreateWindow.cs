using GELM.Preview;
using static StringTable.TableData;

namespace GELM;

/// <summary>Shows the new character, and lets the player choose between man and woman.</summary>
public sealed class CharacterCreateWindow : UIPanel
{
    [Bound] Button _backButton = null!, _okButton = null!, _maleButton = null!, _femaleButton = null!;
    [Bound] Text _titleLabel = null!, _backButtonLabel = null!, _okButtonLabel = null!, _maleButtonLabel = null!, _femaleButtonLabel = null!;
    [Bound] AvatarViewer _viewer = null!;

    public GameEvent onClickBack => _backButton.OnClick;
    public GameEvent onClickOk => _okButton.OnClick;
    public GameEvent onClickMale => _maleButton.OnClick;
    public GameEvent onClickFemale => _femaleButton.OnClick;

    public void SelectMale() => Select(_maleButton, _femaleButton);

    public void SelectFemale() => Select(_femaleButton, _maleButton);

    public TaskHandle SetPreview(AvatarDisplay appearance) => _viewer.PreviewStart(appearance);

    public void Gesture(int emotionNo) => _viewer.Gesture(emotionNo);

    public void SetEnableBack(bool enable) => _backButton.Object.Active = enable;

    public override bool OnBackKey()
    {
        if (_backButton.Object.Active)
            _backButton.OnClick.Raise();
        return true;
    }

    public override void SelectFirstObject() => (_femaleButton.Get<SelectBar>() is { selected: true } ? _femaleButton : _maleButton).Select();

    public override void SelectCancelObject()
    {
        if (_backButton.Object.Active)
            _backButton.Select();
    }

    protected override void OnCreate()
    {
        _titleLabel.Value = StringTable.GetStringTable(CharacterCreateUI27);
        _backButtonLabel.Value = StringTable.GetStringTable(CharacterCreateUI11);
        _okButtonLabel.Value = StringTable.GetStringTable(CharacterSelectUI6);
        _maleButtonLabel.Value = StringTable.GetStringTable(CharacterCreateUI5);
        _femaleButtonLabel.Value = StringTable.GetStringTable(CharacterCreateUI6);
        foreach (var choice in (Button[])[_maleButton, _femaleButton])
        {
            choice.GetOrAddComponent<PressedByFocus>();
            choice.Navigation.Right = _okButton;
        }
    }

    protected override void OnStart() => _viewer.enablePreview = true;

    static void Select(Button chosen, Button other)
    {
        SelectBar.Select(chosen, true);
        SelectBar.Deselect(other);
    }
}
