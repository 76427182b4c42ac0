namespace GELM;

/// <summary>The page on which the player hears voices: who speaks on the left, on what occasion on the right.</summary>
public sealed class VoiceSelectContentView : FrameContentViewAbstract
{
    public const string resourcePath = "GELM/Salon/VoiceSelectContentView";

    [Bound] SmartScrollController _voicePackListController = null!, _voiceTypeListController = null!;
    [Bound] ToggleGroup _voicePackToggleGroup = null!, _voiceTypeToggleGroup = null!;

    public SmartScrollController voicePackListController => _voicePackListController;
    public SmartScrollController voiceTypeListController => _voiceTypeListController;
    public ToggleGroup voicePackToggleGroup => _voicePackToggleGroup;
    public ToggleGroup voiceTypeToggleGroup => _voiceTypeToggleGroup;
}

/// <summary>An occasion on which a voice speaks.</summary>
public sealed class VoiceCellView : Component
{
    [Bound] Image _playIcon = null!;
    [Bound] Toggle _toggle = null!;
    [Bound] Text _mainText = null!;

    public Image playIcon => _playIcon;
    public Toggle toggle => _toggle;
    public Text mainText => _mainText;
}
