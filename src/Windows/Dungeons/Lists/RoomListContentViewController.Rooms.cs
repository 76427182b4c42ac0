/*
 * Loads the rooms from the server, makes a row for each one that the player may join, and opens
 * the join window when a row is clicked. UpdateContentInternal does the filling, while OnUpdate
 * watches its progress through `filling` to control the reload button and the notice for an empty
 * list. Destroyed rows stay in `cells` until the next filling, so they have to be tested with
 * Exists.
 */
using System.Collections;

namespace GELM.Dungeon;

public abstract partial class RoomListContentViewController
{
    /// <summary>Lists waiting rooms of other players that the player may join.</summary>
    public sealed partial class JoinController : RoomListContentViewController
    {
        /// <summary>
        /// The least time on Clock.Now between two reloads, counted from the click and not from the
        /// reply.
        /// </summary>
        const double ReloadInterval = 1;

        readonly List<RoomListCell> cells = [];
        double reloadedAt;

        public static JoinController Create() => Create<JoinController>();

        protected override void OnCreate()
        {
            reloadedAt = Clock.Now;
            contentView.closingText.Object.Active = true;
            contentView.reloadButton.OnClick.Add(OnSelectReload);
        }

        protected override void OnUpdate()
        {
            // False while loading and also before the first filling, so the list is not called
            // empty too early.
            var isFilled = filling is { IsDone: true };
            contentView.reloadButton.Interactable = isFilled && Clock.Now - reloadedAt >= ReloadInterval;
            // Rows disappear when their rooms begin, so the list may become empty.
            if (isFilled)
                contentView.isEmpty = !cells.Exists(cell => cell.Exists());
        }

        protected override IEnumerator UpdateContentInternal()
        {
            LeadOutOfLesson();
            ShowWhereOthersGo();
            List<(DungeonElement dungeon, PvpRoomDetailInfo room)> open = [];
            // Collects the rooms before the old rows are cleared, so these stay visible while the
            // server is asked.
            yield return CommonUtilBase.WhileConnecting(Find(open));
            contentView.ClearRoomListCell();
            cells.Clear();
            foreach (var (dungeon, room) in open)
            {
                // Declared inside the loop, so each click handler keeps its own row.
                var cell = contentView.AddRoomListCell();
                cell.UpdateContent(dungeon, room);
                cell.button.OnClick.Add(() => OnSelectRoom(cell));
                cells.Add(cell);
            }
        }

        // If this NPC only offers dungeons for single players, an empty list names the dungeons that are played together.
        void ShowWhereOthersGo()
        {
            // One listed dungeon for several players that belongs to this NPC is enough to keep
            // the usual texts. Otherwise the notice names the listed dungeons whose capacity is
            // not 1.
            var shown = dungeonData.dungeonData.FindAll(dungeon => dungeon.isShowList);
            if (shown.Exists(dungeon => dungeon.joinCapacity != 1 && dungeonData.npcElement.ContainShopNo(dungeon.shopNo)))
                return;
            contentView.closingText.Object.Active = false;
            contentView.noContentText.Value = string.Format(StringTable.OnlyForOne,
                string.Join(", ", shown.Where(dungeon => dungeon.joinCapacity != 1).Select(META.FlatName)));
        }

        IEnumerator Find(List<(DungeonElement, PvpRoomDetailInfo)> open)
        {
            List<PvpRoomInfo> rooms = [];
            yield return dungeonData.RoomInfoList(list => rooms = list, isForce: true);
            foreach (var room in rooms)
            {
                // Starts empty for each room. If no details arrive, its id stays 0 and does not
                // match, so the room is left out.
                PvpRoomDetailInfo detail = default;
                var isOpen = false;
                yield return dungeonData.RoomDetailInfo(reply => detail = reply, room.room_uid, isForce: true);
                if (detail.room_uid == room.room_uid)
                    yield return dungeonData.CheckValidRoom(answer => isOpen = answer, room, detail);
                // Also drops rooms whose dungeon is not in this NPC's data, because a row cannot
                // be drawn without it.
                if (isOpen && dungeonData.dungeonData.Find(detail.any_master_id) is { } dungeon)
                    open.Add((dungeon, detail));
            }
        }

        void OnSelectRoom(RoomListCell selectCell)
        {
            // Hands over the details loaded at the last filling.
            var window = DungeonDetailWindow.JoinWindow.Create();
            window.UpdateContent(dungeonData, selectCell.roomDetailInfo);
            frameWindowController.frameWindowNavigation.PushFrameWindow(window, isOverlay: false);
        }

        void OnSelectReload()
        {
            reloadedAt = Clock.Now;
            UpdateContent(dungeonData);
        }
    }
}
