using System.Collections;
using Equip;
using static ServerApiResult;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>The own equipment that can be given something, and the money for it.</summary>
public abstract class AssignDataController(params InventoryType[] inventories)
{
    public InventoryDataController places { get; } = new(inventories);

    public ConsumableEquipChecker equipChecker => places.EquipChecker;

    /// <summary>Set when only this one is meant, whatever else there is.</summary>
    public Bag? onlyTarget { get; init; }

    public List<Bag> assignTargets { get; private set; } = [];

    public long haveMoney { get; private set; }

    /// <summary>Fetches it all. Without an answer nothing is offered.</summary>
    public IEnumerator Initialize()
    {
        yield return places.Initialize();
        yield return CommonApi.GetCharaMoneyStart(reply => haveMoney = reply.inAccountMoney);
        TakeStock();
    }

    /// <summary>Sorts out what can be given something.</summary>
    public void TakeStock() => assignTargets = places.Search(item => item.itemElement is { } kind && (onlyTarget is { } only
        ? item.itemUniqueNo == only.itemUniqueNo
        : (kind.isWeapon || kind is { isArmor: true, isAccessory: false, isJewel: false }) && !CommonUtil.CheckItemOwner(item) && IsTarget(item, kind)));

    protected abstract bool IsTarget(Bag item, ItemElement kind);

    /// <summary>Has the server do it, and calls back with its answer. Without one there is no call.</summary>
    protected IEnumerator Assign(Action<ServerApiResult> result, Func<Action<ServerApiResult>, TaskHandle> request)
    {
        ServerApiResult? code = null;
        yield return request(answer => code = answer);
        // Without an answer it may have happened or not.
        if (code is null or GAMEAPIRESULT_OK)
        {
            yield return Initialize();
            yield return places.TellChanges();
        }
        if (code is { } known)
            result(known);
    }
}
