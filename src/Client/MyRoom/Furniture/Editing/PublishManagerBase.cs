using System.Collections;
using GuildRoom;
using static ServerApiResult;

namespace GuildRoomEdit;

/// <summary>
/// Sends the new layout of a room to the server, one piece of furniture at a time. The layout takes effect when everything has been sent.
/// </summary>
public abstract class PublishManagerBase(IEditManager edit_manager) : IPublishManager
{
    MyRoomLayoutInfo[] m_layout_infos = [];

    /// <summary>
    /// Publishes the room's layout. If the server refuses a change, publishing stops and the published layout stays the same.
    /// </summary>
    public TaskHandle Publish(Action<ServerApiResult> callback) => NetManager.inst.StartTask(CommonUtilBase.WhileConnecting(Run(callback)));

    protected abstract TaskHandle Read(Action<ServerApiResult, MyRoomLayoutInfo[]> callback);
    protected abstract TaskHandle Change(Action<ServerApiResult> callback, LayoutChange change, MyRoomLayoutInfo info);
    protected abstract TaskHandle Finish(Action<ServerApiResult> callback);

    IEnumerator Run(Action<ServerApiResult> callback)
    {
        var result = GAMEAPIRESULT_FAIL;
        yield return Read((answer, infos) => (result, m_layout_infos) = (answer, infos));
        var gone = new HashSet<long>();
        foreach (var (wanted, info) in result == GAMEAPIRESULT_OK ? Changes() : [])
        {
            var change = wanted;
            if (gone.Contains(info.parent_item_unique_id))
            {
                // The piece of furniture on which this one should stand no longer exists, so this one cannot be placed. If the published
                // layout contains this one, it is removed there, so that it does not block other furniture.
                gone.Add(info.item_unique_id);
                if (change != LayoutChange.Move || gone.Contains(Array.Find(m_layout_infos, before => before.item_unique_id == info.item_unique_id).parent_item_unique_id))
                    continue;
                change = LayoutChange.Remove;
            }
            result = GAMEAPIRESULT_FAIL;
            yield return Change(answer => result = answer, change, info);
            if (change == LayoutChange.Remove)
                gone.Add(info.item_unique_id);
            // The piece of furniture was sold or given away in the meantime. It is skipped, together with everything that stands on it.
            if (result is GAMEAPIRESULT_ITEM_NOTFOUND_UID or GAMEAPIRESULT_MYROOM_NOT_FOUND_IN_THE_GARAGE)
            {
                gone.Add(info.item_unique_id);
                result = GAMEAPIRESULT_OK;
            }
            if (result == GAMEAPIRESULT_OK)
                continue;
            Log.Warning("room", $"Furniture {info.item_no} cannot stand where it is: {result}");
            break;
        }
        if (result == GAMEAPIRESULT_OK)
        {
            result = GAMEAPIRESULT_FAIL;
            yield return Finish(answer => result = answer);
        }
        callback(result);
    }

    // Returns the changes to send. Removals come first, because they make room for other furniture. The server removes everything that
    // stands on a removed piece, too.
    List<(LayoutChange, MyRoomLayoutInfo)> Changes()
    {
        var placed = Placed().ToList();
        var kept = placed.Select(info => info.item_unique_id).ToHashSet();
        var before = m_layout_infos.Select(info => info.item_unique_id).ToHashSet();
        return
        [
            .. m_layout_infos.Where(info => !kept.Contains(info.item_unique_id))
                .OrderByDescending(info => info.parent_item_unique_id)
                .Select(info => (LayoutChange.Remove, info)),
            .. placed.Select(info => (before.Contains(info.item_unique_id) ? LayoutChange.Move : LayoutChange.Place, info)),
        ];
    }

    IEnumerable<MyRoomLayoutInfo> Placed()
    {
        var patterns = new[] { edit_manager.ceiling_pattern, edit_manager.wall_pattern, edit_manager.floor_pattern }.Select(pattern => Describe(pattern));
        var hung = edit_manager.ceiling_furnitures.Concat(edit_manager.wall_furnitures)
            .SelectMany(place => WithAccessories(Describe(place.furniture, place.placement_no), place.furniture));
        var standing = edit_manager.floor_furnitures.SelectMany(place => WithAccessories(Describe(place.furniture, place.placement_x,
            place.placement_z, place.angle), place.furniture));
        // Default coverings and empty slots have no unique ID and are not sent.
        return patterns.Concat(hung).Concat(standing).Where(info => info.item_unique_id > 0);
    }

    static IEnumerable<MyRoomLayoutInfo> WithAccessories(MyRoomLayoutInfo own, Furniture furniture) =>
        furniture.accessorys.Where(accessory => accessory.furniture.id > 0).Select(accessory =>
            Describe(accessory.furniture, angle: accessory.angle) with { parent_item_unique_id = furniture.uid, placement_no = accessory.placement_no }).Prepend(own);

    static MyRoomLayoutInfo Describe(Furniture furniture, int x = 0, int y = 0, int angle = 0) =>
        new() { item_unique_id = furniture.uid, item_no = furniture.id, client_pos_x = x, client_pos_y = y, direction = angle };
}
