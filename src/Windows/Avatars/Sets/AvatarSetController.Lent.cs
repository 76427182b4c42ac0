using System.Collections;
using GELM.IntegrateEquip;
using static GELM.IntegrateEquip.EquipPart;
using Bag = InventoryListResponsePacket.Bag;

// Second list with costumes that can be borrowed, for players who have a ticket for that.
public partial class AvatarSetController
{
    readonly Dictionary<EquipPart, List<Bag>> lent = [];

    protected override void SelectParts(EquipPart part)
    {
        view.ownerDropDown.Object.Active = lent.ContainsKey(part);
        base.SelectParts(part);
        if (!lent.ContainsKey(part))
            StartTask(AskForLent(part));
    }

    IEnumerator AskForLent(EquipPart part)
    {
        yield return data.LendableCostumes(costumes =>
        {
            if (costumes.Count > 0)
                lent[part] = costumes;
        }, META.ToMeta(part).equipGroup, part);
        if (part == selectingParts && lent.ContainsKey(part))
            SelectParts(part);
    }

    // Without a costume weapon, the real weapon is visible. If it needs both hands, the left hand cannot hold a costume weapon either.
    protected override List<Bag> GetCandidates(EquipPart part) => view.ownerDropDown is { Value: 1, Object.Active: true } ? lent[part]
        : part == AvatarLeftWeapon && data.GetUidInCurrentEquipSet(AvatarRightWeapon) == 0
        && data.GetItemInfoInCurrentEquipSet(RightWeapon).itemElement is { isTwoHandWeapon: true } ? [] : base.GetCandidates(part);
}
