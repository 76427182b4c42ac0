namespace GELM;

/// <summary>A row with a mark for what is in use. The guild's storeroom and the list of homes have it, too.</summary>
public sealed class MyRoomGarageToggleBar : Component
{
    public const string templatePath = "GELM/MyRoom/MyRoomGarageToggleBar";

    [field: Bound] public Toggle toggle { get; } = null!;
    [field: Bound] public Image checkImage { get; } = null!;
    [field: Bound] public Text text { get; } = null!;
    [field: Bound] public Text markText { get; } = null!;
}
