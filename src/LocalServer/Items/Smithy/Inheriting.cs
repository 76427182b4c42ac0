/*
 * Overwrites the status bonuses of gear with those of a materia. The handler passes the materia as
 * the only material to Improvement.Run, which calls Inherit to check both items, copy the bonuses
 * and set the price.
 */
using EquipInherit;
using static ServerApiResult;

namespace LocalServer;

/// <summary>Replaces the status bonuses of gear by those of a materia, an item made for this purpose. The materia is used up.</summary>
public sealed class Inheriting : Feature
{
    public Inheriting(Server server) : base(server) => OnPlayer<MateriaOptionInheritRequest>((player, request) =>
        Improvement.Run(player, request.targetItemUid, [new(request.materiaItemUid, 1)], Inherit, result => new MateriaOptionInheritResponse { result = result }));

    ServerApiResult Inherit(Improvement improvement)
    {
        // The handler names one material, so the materia is in the first place.
        var materia = improvement.Materials[0].pile;
        var target = ItemRecords.Of(improvement.Item, Server);
        var kind = Server.Tables.itemData.Find(materia.No)!;
        if (!improvement.IsReleased(rules => rules.equipInheritReleaseLevel))
            return GAMEAPIRESULT_TOO_LOW_LV;
        if (!EquipInheritUtil.CheckUpgradeTarget(target))
            return GAMEAPIRESULT_MATERIA_NOT_TARGET_ITEM;
        if (!kind.isMateriaFlg)
            return GAMEAPIRESULT_MATERIA_NOT_COST_ITEM;
        // Even a proper materia only suits certain gear, so the two are compared before the old
        // bonuses are replaced.
        if (!EquipInheritUtil.Fits(ItemRecords.Of(materia, Server), target))
            return GAMEAPIRESULT_MATERIA_NOT_INCLUDE_MATERIA_GROUP_ID;
        improvement.Item.Options = ItemWorth.OptionsOf(materia, kind);
        // The price depends on the kind of the materia, not on the gear.
        improvement.Price = EquipInheritUtil.GetCost(kind);
        return GAMEAPIRESULT_OK;
    }
}
