using System.Collections;

namespace GELM.Dungeon;

/// <summary>Fills a page with dungeons or rooms, and opens the details of the chosen one.</summary>
public abstract partial class RoomListContentViewController : FrameContentViewControllerAbstract
{
    TaskHandle? filling;

    public RoomListContentView contentView => field ??= Get<RoomListContentView>()!;
    protected DungeonData dungeonData { get; private set; } = null!;

    protected static T Create<T>() where T : RoomListContentViewController, new() => RoomListContentView.Create().GetOrAddComponent<T>();

    public TaskHandle UpdateContent(DungeonData dungeonData)
    {
        this.dungeonData = dungeonData;
        contentView.header.UpdateHeaderText();
        return RestartTask(ref filling, UpdateContentInternal());
    }

    public override void OnBecomeActive() => contentView.header.UpdateHeaderText();

    protected abstract IEnumerator UpdateContentInternal();

    /// <summary>Lists the dungeons for which the player can open a room now.</summary>
    public sealed partial class CreateController : RoomListContentViewController
    {
        public static CreateController Create() => Create<CreateController>();

        protected override IEnumerator UpdateContentInternal()
        {
            contentView.reloadButton.Object.Active = false;
            contentView.ClearRoomListCell();
            var groups = META.Convert(dungeonData.ValidDungeonElements(isForce: false));
            contentView.isEmpty = groups.Count == 0;
            if (META.IsForOwnersOfForts(dungeonData.npcElement))
                contentView.noContentText.Value = StringTable.GetStringTable(StringTable.TableData.ConditionError_HavFort);
            foreach (var (category, dungeons) in groups)
            {
                if (groups.Count > 1)
                    contentView.AddRoomListHeader(category);
                foreach (var dungeon in dungeons)
                {
                    var cell = contentView.AddRoomListCell();
                    cell.UpdateContent(dungeon);
                    cell.button.OnClick.Add(() => OnSelectRoom(cell));
                }
            }
            yield return PointAtTheDungeon();
        }

        void OnSelectRoom(RoomListCell selectCell)
        {
            var window = DungeonDetailWindow.CreateWindow.Create();
            window.UpdateContent(dungeonData, selectCell.dungeonElement);
            frameWindowController.frameWindowNavigation.PushFrameWindow(window, isOverlay: false);
        }
    }
}
