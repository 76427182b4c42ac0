/*
 * Each update makes one attempt to consume a drink for the auto-play owner. The use type selects
 * both the candidate item lists and whether missing HP or missing SP guides the choice. The node
 * finishes once a drink is used, or after the first attempt if skipping is enabled; otherwise it
 * tries again on the next update.
 */
using System.Runtime.CompilerServices;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>
/// Drinks tea (restores HP) or lemonade (restores SP). Drinks that are not on the shortcut bar are used only if the player allows it.
/// </summary>
public sealed class AutoUsePotionActionNode : IActionNode
{
    /// <summary>
    /// Order matters: TryUse treats HpDefault and later values as allowed without the IsUsePotion
    /// setting.
    /// </summary>
    public enum UseType { Hp, Sp, HpDefault, SpDefault }

    public UseType useType;

    /// <summary>Whether the graph continues if there is nothing to drink.</summary>
    public bool skipWhenNoItems = true;

    public bool isFinish { get; private set; }
    public IActionNode? nextNode { get; set; }

    static ConstData Constants => GlobalResources.instance.constData;

    public void OnStart() => isFinish = false;

    public void OnUpdate() => isFinish = TryUse(AutoGuideStatus.Current!.Owner) || skipWhenNoItems;

    bool TryUse(PlayerController owner)
    {
        // Returning here reports neither a cup nor a miss, even for Hp.
        if (owner.isDead || SceneManager.inst.currentField is not { heal_item_use: true } || ShortCutManager.m_inst is not { isItemUsing: false } bar)
            return false;
        // The default types match nothing unless the rate is strictly below its threshold, so the
        // empty list makes every item fail the filter.
        int[] wanted = useType switch
        {
            UseType.Hp => [.. Constants.autoHpPotionItemNos, .. Constants.autoHpSpPotionItemNos],
            UseType.Sp => [.. Constants.autoSpPotionItemNos, .. Constants.autoHpSpPotionItemNos],
            UseType.HpDefault when GlobalParameter.Get(ParameterType.PlayerHPRate, 100) < Constants.autoHpDefaultPotionUseThreshold =>
                [.. Constants.autoHpDefaultPotionItemNos, .. Constants.autoHpSpDefaultPotionItemNos],
            UseType.SpDefault when GlobalParameter.Get(ParameterType.PlayerSPRate, 100) < Constants.autoSpDefaultPotionUseThreshold =>
                [.. Constants.autoSpDefaultPotionItemNos, .. Constants.autoHpSpDefaultPotionItemNos],
            _ => [],
        };
        var isAllowed = useType >= UseType.HpDefault || GlobalParameter.Get(ParameterType.IsUsePotion, false);
        var status = owner.playerStatus;
        // The score is the gap between missing and restored points: with 300 HP missing, a drink
        // of 250 is off by 50 and one of 500 by 200.
        var isForHealth = useType is UseType.Hp or UseType.HpDefault;
        // All drinks share one cooldown, so choose the drink that restores the most suitable amount.
        var isUsed = AutoGuideUtils.UseItem(owner, bar, owner.hiddenShortcutButtonS,
            item => wanted.Contains(item) && (isAllowed || bar.normalShortcut.GetRegistedItemInstance(item) is not null),
            item => Math.Abs(isForHealth ? status.maxHp - status.hp - item.adjustHP : status.maxSp - status.sp - item.adjustSP));
        // HpDefault is left out here, although it also restores health.
        if (useType == UseType.Hp)
        {
            if (isUsed)
                owner.autoGuideController.NoteCup();
            else
                owner.autoGuideController.MissTea();
        }
        return isUsed;
    }

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("AutoUsePotion", () => new AutoUsePotionActionNode());
}
