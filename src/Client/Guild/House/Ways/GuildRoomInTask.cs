using System.Collections;
using System.Runtime.CompilerServices;
using GuildRoomEdit;

namespace GuildRoom;

/// <summary>Builds the guild's hall with its published layout when the player enters the hall.</summary>
public class GuildRoomInTask : FurnishedRoomTask
{
    protected override IDefaultPatternManager Defaults { get; } = new DefaultPatternManager();
    protected override IPlacementFurnitureManager Reader => new PlacementFurnitureManager(Defaults);

    protected static GuildRoomEditManager Hall => GuildRoomEditManager.GetInstance();

    [ModuleInitializer]
    internal static void Register()
    {
        Add(fieldNo => fieldNo == SceneManager.inst.guildRoomNo, () => new GuildRoomInTask());
        Add(fieldNo => fieldNo == SceneManager.inst.guildRoomLayoutNo, () => new LayoutMapInTask());
        NetManager.CharacterLeft.Add(() => Hall.Clear());
    }

    public override IEnumerator Init()
    {
        Hall.Clear();
        yield return base.Init();
    }

    public override IEnumerator Execute()
    {
        Show();
        HallExitButtonManager.Create();
        yield break;
    }

    protected void Show()
    {
        var editor = EditManager.Create();
        var floor = new FurnitureMoveManager();
        Hall.edit_manager = editor;
        Hall.converter = floor.converter;
        Build(editor, floor, () => { });
        GuildEmblem.Create();
    }

    protected override string GetResourcePath(FurnitureElement furniture) => EditManager.GetHallPath(furniture);
}
