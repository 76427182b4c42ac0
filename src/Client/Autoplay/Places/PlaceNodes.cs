/*
 * Supplies nodes that pick one position and hand it to their receivers. Each subclass only defines
 * Place; the base class reports itself finished from the start and does the work in OnFinish, so
 * the position is the one at that moment. Receivers get it through SendParameter, in array order.
 */
using System.Runtime.CompilerServices;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>Chooses a position, and passes it to other nodes.</summary>
public abstract class PlaceBaseActionNode : IActionNode
{
    public IDeliverablesAction<Vector3>[] DeliverTargetNodes = [];

    public bool isFinish => true;
    public IActionNode? nextNode { get; set; }

    protected abstract Vector3 Place { get; }

    public void OnFinish()
    {
        // Read once, because Place is computed anew on each access: RandomPositionActionNode could
        // otherwise give each receiver a different position.
        var place = Place;
        foreach (var receiver in DeliverTargetNodes)
            receiver.SendParameter(place);
    }
}

/// <summary>Chooses the character's current position.</summary>
public sealed class SetToNowPotisionActionNode : PlaceBaseActionNode
{
    protected override Vector3 Place => PlayerController.inst.Transform.Position;

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("SetToNowPotision", () => new SetToNowPotisionActionNode());
}

/// <summary>Chooses the position of the companion that auto-play follows.</summary>
public sealed class PartyMemberPositionActionNode : PlaceBaseActionNode
{
    /// <summary>
    /// FindAllyTarget returns the player's own controller when no companion is followed, so this is
    /// then the character's own position.
    /// </summary>
    protected override Vector3 Place => AutoGuideUtils.FindAllyTarget().Transform.Position;

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("PartyMemberPosition", () => new PartyMemberPositionActionNode());
}

/// <summary>Chooses a random position near the character.</summary>
public sealed class RandomPositionActionNode : PlaceBaseActionNode
{
    public float minRange = 10, maxRange = 20;

    protected override Vector3 Place => AutoGuideUtils.AnywhereAround(PlayerController.inst.Transform.Position, minRange, maxRange);

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("RandomPosition", () => new RandomPositionActionNode());
}
