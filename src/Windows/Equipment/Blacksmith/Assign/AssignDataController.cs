using System.Collections;
using Equip;
using static ServerApiResult;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>The player's equipment that can be given a property (such as an element), and the money for it.</summary>
public abstract class AssignDataController(params InventoryType[] inventories)
{
    public InventoryDataController places { get; } = new(inventories);

    public ConsumableEquipChecker equipChecker => places.EquipChecker;

    /// <summary>The only item that is offered, if the window was opened for a single one.</summary>
    public Bag? onlyTarget { get; init; }

    public List<Bag> assignTargets { get; private set; } = [];

    public long haveMoney { get; private set; }

    /// <summary>Fetches the player's items and money. Without an answer nothing is offered.</summary>
    public IEnumerator Initialize()
    {
        yield return places.Initialize();
        yield return CommonApi.GetCharaMoneyStart(reply => haveMoney = reply.inAccountMoney);
        TakeStock();
    }

    /// <summary>Finds the equipment that can be given the property.</summary>
    public void TakeStock() => assignTargets = places.Search(item => item.itemElement is { } kind && (onlyTarget is { } only
        ? item.itemUniqueNo == only.itemUniqueNo
        : (kind.isWeapon || kind is { isArmor: true, isAccessory: false, isJewel: false }) && !CommonUtil.CheckItemOwner(item) && IsTarget(item, kind)));

    protected abstract bool IsTarget(Bag item, ItemElement kind);

    /// <summary>Sends the request and calls back with the server's answer. Without an answer, the callback is not called.</summary>
    protected IEnumerator Assign(Action<ServerApiResult> result, Func<Action<ServerApiResult>, TaskHandle> request)
    {
        ServerApiResult? code = null;
        yield return request(answer => code = answer);
        // Without an answer, the request may still have succeeded, so the loaded data count as outdated.
        if (code is null or GAMEAPIRESULT_OK)
        {
            yield return Initialize();
            yield return places.TellChanges();
        }
        if (code is { } known)
            result(known);
    }
}
