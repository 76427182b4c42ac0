namespace GELM;

/// <summary>One material of an evolution. If the player has to pick it, a button stands below.</summary>
public sealed class EquipBulkEvolutionMaterialBar : Component
{
    [Bound] RecipeLine _line = null!;
    [Bound] SceneObject _choice = null!;
    [Bound] Button _choiceButton = null!;
    [Bound] Text _choiceButtonText = null!, _choiceItemText = null!;

    public void Set(ItemElement? item, string name, string count, Color color)
    {
        _line.Set(item, name, count, color);
        _choice.Active = false;
    }

    /// <param name="picked">Name of the picked item, or a note that none is picked.</param>
    /// <param name="name">Text of the button.</param>
    /// <param name="onClick">Action of the button.</param>
    public void SetChoice(string picked, string name, Action onClick)
    {
        _choice.Active = true;
        _choiceItemText.Value = picked;
        _choiceButtonText.Value = name;
        _choiceButton.OnClick.Clear();
        _choiceButton.OnClick.Add(onClick);
    }
}
