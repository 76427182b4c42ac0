/// <summary>Adds and removes the notices of the main screen.</summary>
public static partial class MenuIconExec
{
    public static MenuIconDatas? menuIconDatas => GameSystem.inst.Exists() ? GameSystem.inst.menuIconDatas : null;

    public static void AddIcon(MenuIconDatas.IconKind kind) => menuIconDatas?.AddIcon(kind);

    public static void DeleteIcon(MenuIconDatas.IconKind kind)
    {
        if (kind == MenuIconDatas.IconKind.All)
            menuIconDatas?.DeleteAllIcon();
        else
            menuIconDatas?.DeleteIcon(kind);
    }

    public static bool IsExistsIcon(MenuIconDatas.IconKind kind) => menuIconDatas?.IsExistIcon(kind) ?? false;
}
