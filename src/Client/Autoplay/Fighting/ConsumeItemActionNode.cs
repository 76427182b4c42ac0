using System.Runtime.CompilerServices;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>
/// Uses one item from a list of allowed items. It is taken from the shortcut bar, or from the bag if the player allows it.
/// </summary>
public sealed class ConsumeItemActionNode : IActionNode
{
    public int[] TargetItemIdList = [];

    /// <summary>Whether the graph continues if the character has none of the items.</summary>
    public bool skipWhenNoItems = true;

    public bool isFinish { get; private set; }
    public IActionNode? nextNode { get; set; }

    public void OnStart() => isFinish = false;

    public void OnUpdate() => isFinish = TryUse(AutoGuideStatus.Current!.Owner) || skipWhenNoItems;

    bool TryUse(PlayerController owner) => !owner.isDead && ShortCutManager.m_inst is { isItemUsing: false } bar
        && (AutoGuideUtils.UseItem(owner, bar, owner.shortcutButtonS, TargetItemIdList.Contains)
            || GlobalParameter.Get(ParameterType.IsUsePotion, false) && AutoGuideUtils.UseItem(owner, bar, owner.hiddenShortcutButtonS, TargetItemIdList.Contains));

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("ConsumeItem", () => new ConsumeItemActionNode());
}
