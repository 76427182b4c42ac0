namespace GELM;

/// <summary>Page on which equipment evolves. If that may fail, a button offers guaranteed success.</summary>
public sealed class EquipEvolutionContentView : BaseEvolutionContentView
{
    [field: Bound] public Button secureEvolutionButton { get; } = null!;
    [field: Bound] public Text secureEvolutionButtonText { get; } = null!;

    /// <param name="canEvolve">Whether all conditions are met and all materials are there.</param>
    /// <param name="hasSecureItem">Whether the player has items that make success certain.</param>
    /// <param name="rate">Chance of success, in percent.</param>
    public void UpdateEnableButton(bool canEvolve, bool hasSecureItem, float rate)
    {
        evolutionButton.Interactable = canEvolve;
        secureEvolutionButton.Interactable = canEvolve && hasSecureItem;
        secureEvolutionButton.Object.Active = rate < 100;
    }
}
