using System.Collections;
using GELM.IntegrateEquip;

/// <summary>
/// Stands behind the classic screens of equipment and of costumes, one of which is open as long as it is there. It keeps the set in use
/// in line with what is worn, and the field once the player has dressed.
/// </summary>
public sealed partial class EquipSetManager : Component
{
    static readonly Dictionary<UI_TYPE, Func<EquipSetManager, FrameWindowControllerAbstract>> screens = [];

    UI_TYPE currentUiType;

    public enum UI_TYPE { EQUIP, AVATAR }

    /// <summary>What the character has and wears.</summary>
    public EquipData data { get; private set; } = null!;

    /// <summary>Says which screen a manager opens.</summary>
    public static void AddScreen(UI_TYPE type, Func<EquipSetManager, FrameWindowControllerAbstract> create) => screens.Add(type, create);

    public static SceneObject Create(UI_TYPE type)
    {
        var manager = new SceneObject("EquipSet").Add<EquipSetManager>();
        manager.currentUiType = type;
        return manager.Object;
    }

    protected override void OnCreate()
    {
        data = EquipData.Create(Object);
        UIManager.AddDeleteUIObject(Object, deleteConnectionLost: false);
        UIManager.MainUIVisible = false;
    }

    protected override void OnStart() => StartTask(Open());

    protected override void OnDestroy() => UIManager.MainUIVisible = true;

    IEnumerator Open()
    {
        yield return CommonUtilBase.WhileConnecting(data.CurrentEquipSet());
        // Without an answer there is nothing to show.
        if (data.currentEquipSet is null)
        {
            Object.Destroy();
            yield break;
        }
        screens[currentUiType](this).onCloseWindowEvent.Add(() =>
        {
            if (this.Exists())
                StartTask(Close());
        });
    }

    IEnumerator Close()
    {
        UIManager.MainUIVisible = false;
        yield return CommonUtilBase.WhileConnecting(Finish());
        Object.Destroy();

        IEnumerator Finish()
        {
            yield return Save();
            yield return EquipData.ShowInField();
        }
    }
}
