/*
 * Holds the bound elements of a player's card and has no logic of its own.
 * PlayerListCellViewController finds this component on its object and writes the profile into it.
 * The variant with commands adds an area that SetCommand fills with copies of the button template.
 */
namespace GELM;

/// <summary>A card with the profile of one player.</summary>
public class PlayerListCellView : Component
{
    [field: Bound] public virtual RawImage profileIconImage { get; } = null!;
    [field: Bound] public virtual ProfileIcon profileIconLoader { get; } = null!;
    /// <summary>
    /// Switched off when the card is created; the guild member card switches it on for a deputy or
    /// master.
    /// </summary>
    [field: Bound] public virtual Image degreeIconImage { get; } = null!;
    [field: Bound] public virtual Text nameText { get; } = null!;
    [field: Bound] public virtual Text idText { get; } = null!;
    [field: Bound] public virtual Text levelText { get; } = null!;
    [field: Bound] public virtual Text jobText { get; } = null!;
    [field: Bound] public virtual Text loginText { get; } = null!;
    [field: Bound] public virtual Text messageText { get; } = null!;
    [field: Bound] public virtual Button button { get; } = null!;
    [field: Bound] public SceneObject commentAreaObj { get; } = null!;
}

/// <summary>A player's card with buttons for actions, such as sending a message.</summary>
public class PlayerListCommandCellView : PlayerListCellView
{
    [field: Bound] public virtual LayoutRect buttonArea { get; } = null!;
    [field: Bound] public virtual SceneObject buttonTemplate { get; } = null!;
}
