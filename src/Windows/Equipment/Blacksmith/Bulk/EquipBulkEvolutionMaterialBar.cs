namespace GELM;

/// <summary>Something that a way asks for. Where the player picks it himself, a button stands below it.</summary>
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

    /// <param name="picked">What is picked, or that nothing is.</param>
    /// <param name="name">What the button says.</param>
    /// <param name="onClick">What it does.</param>
    public void SetChoice(string picked, string name, Action onClick)
    {
        _choice.Active = true;
        _choiceItemText.Value = picked;
        _choiceButtonText.Value = name;
        _choiceButton.OnClick.Clear();
        _choiceButton.OnClick.Add(onClick);
    }
}
