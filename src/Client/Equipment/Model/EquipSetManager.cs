using System.Collections;
using GELM.IntegrateEquip;
using static EquipListResponsePacket;
using static ServerApiResult;

/// <summary>
/// Stands behind the classic screens of equipment and of costumes, one of which is open as long as it is there. It keeps the set in use
/// in line with what is worn, and the field once the player has dressed.
/// </summary>
public sealed class EquipSetManager : Component
{
    static readonly Dictionary<UI_TYPE, Func<EquipSetManager, FrameWindowControllerAbstract>> Screens = [];

    UI_TYPE currentUiType;

    public enum UI_TYPE { EQUIP, AVATAR }

    /// <summary>What the character has and wears.</summary>
    public EquipData data { get; private set; } = null!;

    /// <summary>Says which screen a manager opens.</summary>
    public static void AddScreen(UI_TYPE type, Func<EquipSetManager, FrameWindowControllerAbstract> create) => Screens.Add(type, create);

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
        Screens[currentUiType](this).onCloseWindowEvent.Add(() =>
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

    /// <summary>A set of equipment and costume, by the single numbers of its items.</summary>
    public sealed class EquipSet
    {
        /// <summary>From 1.</summary>
        public int setNo { get; set; }

        public long[] equipItemList { get; set; } = new long[(int)EquipParts.Max];
        public long[] avatarItemList { get; set; } = new long[(int)AvatarParts.Max];

        public void Set(int setNo, EquipSetLoadResponse reply)
        {
            this.setNo = setNo;
            // Sets leave mount and orb alone.
            for (var part = EquipParts.Right; part < EquipParts.Max; part++)
            {
                if (part is not (EquipParts.MOUNT or EquipParts.Jewel))
                    equipItemList[(int)part] = reply.equipItemList[(int)part];
            }
            reply.avatarItemList.CopyTo(avatarItemList, 0);
        }

        /// <summary>Becomes what is worn now, and follows it.</summary>
        public void Set(EquipListResponsePacket reply)
        {
            equipItemList = reply.inEquipItemList;
            avatarItemList = reply.avatarItemList;
        }
    }

    // The set in use follows what is worn. It keeps its name, and the half for which the other screen is.

    /// <summary>The set in use, from 1.</summary>
    public int CurrentSetNo
    {
        get
        {
            var no = isAvatar ? PlayerController.inst.useAvatarSetNo : PlayerController.inst.useEquipSetNo;
            return no >= 1 && no <= SetCount ? no : 1;
        }
    }

    static int SetCount => GlobalResources.instance.constData.equipSetNumMax;

    bool isAvatar => currentUiType == UI_TYPE.AVATAR;

    /// <summary>Puts on the set so many numbers further; after the last comes the first. Calls back with whether that worked.</summary>
    public IEnumerator ChangeSet(Action<bool> callback, int moveCount)
    {
        var next = (CurrentSetNo - 1 + moveCount + SetCount) % SetCount + 1;
        var result = GAMEAPIRESULT_FAIL;
        yield return Save();
        yield return PutOn();
        // A set that was never saved begins empty.
        if (result == GAMEAPIRESULT_FAIL && data.equipSetLoadResponses[next - 1] is { } unused)
        {
            yield return data.SaveEquipSet(null, next, unused.setName ?? "", isEquip: false, isAvatar: false);
            yield return PutOn();
        }
        callback(result == GAMEAPIRESULT_OK);

        IEnumerator PutOn() => data.LoadEquipSet(answer => result = answer, next, !isAvatar, isAvatar);
    }

    // A list that was never read is not written either.
    IEnumerator Save()
    {
        var setNo = CurrentSetNo;
        if (data.equipSetLoadResponses[setNo - 1] is { } kept)
            yield return data.SaveEquipSet(null, setNo, kept.setName ?? "", !isAvatar, isAvatar);
    }
}
