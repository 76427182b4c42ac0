/*
 * Reuses the whole flow of GuildRoomEditMenuController for the player's home: it supplies
 * MyRoomEditData, overrides the publishing texts and registers under its own icon.
 */
using System.Runtime.CompilerServices;
using static StringTable;
using static StringTable.TableData;

/// <summary>Menu for furnishing the player's own home.</summary>
public sealed class MyRoomEditMenuController : GuildRoomEditMenuController
{
    protected override (TableData caution, TableData question, TableData done) publishTexts => (MyRoomEditUI1, MyRoomEditUI2, MyRoomEditUI3);

    [ModuleInitializer]
    internal static void Register() =>
        MenuIconExec.AddAction(MenuIconDatas.IconKind.MyRoomEdit,
            () => GameSystem.inst.nowWindowManager = Create(new MyRoomEditData()).Object);

    /// <summary>
    /// Hides the base method of the same name, so that the unqualified call in Register builds this
    /// type.
    /// </summary>
    public static new MyRoomEditMenuController Create(IRoomEditData param, FrameWindowNavigation? navi = null) => Create<MyRoomEditMenuController>(param, navi);
}
