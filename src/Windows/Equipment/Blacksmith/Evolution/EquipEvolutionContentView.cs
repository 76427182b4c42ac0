namespace GELM;

/// <summary>The page of equipment that grows up. Where that may fail, the player can make it certain.</summary>
public sealed class EquipEvolutionContentView : BaseEvolutionContentView
{
    [field: Bound] public Button secureEvolutionButton { get; } = null!;
    [field: Bound] public Text secureEvolutionButtonText { get; } = null!;

    /// <param name="canEvolve">Whether nothing stands in the way.</param>
    /// <param name="hasSecureItem">Whether the player has something that makes it certain.</param>
    /// <param name="rate">How likely it is, in percent.</param>
    public void UpdateEnableButton(bool canEvolve, bool hasSecureItem, float rate)
    {
        evolutionButton.Interactable = canEvolve;
        secureEvolutionButton.Interactable = canEvolve && hasSecureItem;
        secureEvolutionButton.Object.Active = rate < 100;
    }
}
