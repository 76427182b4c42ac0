using System.Globalization;
using static ServerApiResult;

namespace LocalServer;

/// <summary>Lets a character wear gear before it has reached the required level.</summary>
public sealed class LevelRelease : Feature
{
    const string Word = "ReleaseItemLv";

    public LevelRelease(Server server) : base(server) => OnCommand(Word, (session, args) =>
    {
        if (session.Player is not { } player || Number(args, 0) is not { } uid)
            return [(int)GAMEAPIRESULT_INVAILD_PARAMETER];
        Improvement.Run(player, uid, costs: null, improvement => Release(player, improvement, (int?)Number(args, 1)), result => new CommandPacket(Word, (int)result));
        return null;
    });

    // If the client does not specify a payment, stones are used.
    ServerApiResult Release(Player player, Improvement improvement, int? cost)
    {
        var item = improvement.Item;
        var kind = improvement.Kind;
        var constants = Server.Tables.constData;
        if (kind is not ({ isWeapon: true } or { isArmor: true }) || kind.isMountKeyItem || kind.isJewel || kind.isForCaseOnly
            || !Equipping.IsFor(player.Character.Job, kind, Server) || kind.equipLv <= player.Character.Level || item.LiftedFor == player.Character.No)
            return GAMEAPIRESULT_INVAILD_STATE;
        item.LiftedFor = player.Character.No;
        return improvement.Pay(cost ?? constants.releaseItemLvRiftStoneItemNo, ItemElement.NewItemSubKind.EQ_LV_RELEASE,
            constants.enableReleaseItemLvRiftStoneItemCost ? constants.releaseItemLvRiftStoneItemNo : 0,
            constants.releaseItemLvRiftStoneItemCostRate * kind.itemLv) switch
        {
            GAMEAPIRESULT_OK => GAMEAPIRESULT_OK,
            // All failures are reported as an invalid parameter, because clients know only this reason.
            _ => GAMEAPIRESULT_INVAILD_PARAMETER,
        };
    }

    static long? Number(string[] args, int at) =>
        at < args.Length && long.TryParse(args[at], CultureInfo.InvariantCulture, out var number) ? number : null;
}
