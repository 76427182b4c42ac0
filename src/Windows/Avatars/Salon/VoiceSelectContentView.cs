namespace GELM;

/// <summary>Page for listening to voices: a list of voices on the left, the lines of the chosen voice by occasion on the right.</summary>
public sealed class VoiceSelectContentView : FrameContentViewAbstract
{
    public const string resourcePath = "GELM/Salon/VoiceSelectContentView";

    [field: Bound] public SmartScrollController voicePackListController { get; } = null!;
    [field: Bound] public SmartScrollController voiceTypeListController { get; } = null!;
    [field: Bound] public ToggleGroup voicePackToggleGroup { get; } = null!;
    [field: Bound] public ToggleGroup voiceTypeToggleGroup { get; } = null!;
    [field: Bound] public Button DecidedButton { get; } = null!;
}

/// <summary>Cell for an occasion on which a voice speaks.</summary>
public sealed class VoiceCellView : Component
{
    [field: Bound] public Image playIcon { get; } = null!;
    [field: Bound] public Toggle toggle { get; } = null!;
    [field: Bound] public Text mainText { get; } = null!;
}
