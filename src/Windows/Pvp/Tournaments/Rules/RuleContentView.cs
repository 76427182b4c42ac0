/*
 * Holds the cells with the rules of each stage, the button to enter and the two lists of rewards.
 * RuleContentViewController fills them, and hides parts that do not apply to the tournament.
 */
namespace GELM.OfficialTournament;

/// <summary>The page with the rules and rewards of a tournament, and the button to enter.</summary>
public sealed class RuleContentView : FrameContentViewAbstract
{
    [field: Bound] public RuleCell mentionRuleCell { get; } = null!;
    [field: Bound] public RuleCell entryRuleCell { get; } = null!;
    [field: Bound] public Button entryButton { get; } = null!;
    [field: Bound] public Text entryPeriodText { get; } = null!;
    [field: Bound] public RuleCell qualifyingRuleCell { get; } = null!;
    [field: Bound] public Text qualifyingBattlePeriodText { get; } = null!;
    [field: Bound] public RuleCell finallyRuleCell { get; } = null!;
    [field: Bound] public Text finallyBattlePeriodText { get; } = null!;
    [field: Bound] public SceneObject rewardRoot { get; } = null!;
    [field: Bound] public SceneObject rankRewardRoot { get; } = null!;
    [field: Bound] public SceneObject rankRewardCellRoot { get; } = null!;
    [field: Bound] public SceneObject bpRewardRoot { get; } = null!;
    [field: Bound] public SceneObject bpRewardCellRoot { get; } = null!;

    /// <summary>
    /// The entry button can take the focus only while it is shown. Until the controller has found
    /// that the player may enter, this is null.
    /// </summary>
    public override Selectable? firstControl => entryButton.Object.Active ? entryButton : null;
}
