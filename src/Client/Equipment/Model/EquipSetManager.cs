using System.Collections;
using GELM.IntegrateEquip;
using static EquipListResponsePacket;
using static ServerApiResult;

/// <summary>
/// Controls the classic screens for equipment and for costumes, one of which is open while this object exists. It keeps the saved set in
/// use equal to the worn items, and updates the character in the field afterwards.
/// </summary>
public sealed class EquipSetManager : Component
{
    static readonly Dictionary<UI_TYPE, Func<EquipSetManager, FrameWindowControllerAbstract>> Screens = [];

    UI_TYPE currentUiType;

    public enum UI_TYPE { EQUIP, AVATAR }

    /// <summary>Items and equipment of the player's own character.</summary>
    public EquipData data { get; private set; } = null!;

    /// <summary>Registers the screen for equipment or for costumes.</summary>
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
        // Without a response from the server there is nothing to show.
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

    /// <summary>A set of equipment and a costume, stored as unique numbers of the items.</summary>
    public sealed class EquipSet
    {
        /// <summary>Number of the set, from 1.</summary>
        public int setNo { get; set; }

        public long[] equipItemList { get; set; } = new long[(int)EquipParts.Max];
        public long[] avatarItemList { get; set; } = new long[(int)AvatarParts.Max];

        public void Set(int setNo, EquipSetLoadResponse reply)
        {
            this.setNo = setNo;
            // Sets do not include the mount and the orb.
            for (var part = EquipParts.Right; part < EquipParts.Max; part++)
            {
                if (part is not (EquipParts.MOUNT or EquipParts.Jewel))
                    equipItemList[(int)part] = reply.equipItemList[(int)part];
            }
            reply.avatarItemList.CopyTo(avatarItemList, 0);
        }

        /// <summary>Uses the lists of worn items themselves, so that this set follows all later changes.</summary>
        public void Set(EquipListResponsePacket reply)
        {
            equipItemList = reply.inEquipItemList;
            avatarItemList = reply.avatarItemList;
        }
    }

    // The saved set in use always follows the worn items. It keeps its name, and the half that belongs to the other screen.

    /// <summary>Number of the set in use, from 1.</summary>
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

    /// <summary>
    /// Puts on the set that is the given number of steps further; the first set follows the last. Calls back with whether it worked.
    /// </summary>
    public IEnumerator ChangeSet(Action<bool> callback, int moveCount)
    {
        var next = (CurrentSetNo - 1 + moveCount + SetCount) % SetCount + 1;
        var result = GAMEAPIRESULT_FAIL;
        yield return Save();
        yield return PutOn();
        // A set that was never saved cannot be put on, so an empty set is saved first.
        if (result == GAMEAPIRESULT_FAIL && data.equipSetLoadResponses[next - 1] is { } unused)
        {
            yield return data.SaveEquipSet(null, next, unused.setName ?? "", isEquip: false, isAvatar: false);
            yield return PutOn();
        }
        callback(result == GAMEAPIRESULT_OK);

        IEnumerator PutOn() => data.LoadEquipSet(answer => result = answer, next, !isAvatar, isAvatar);
    }

    // If a set could not be loaded, it must not be overwritten.
    IEnumerator Save()
    {
        var setNo = CurrentSetNo;
        if (data.equipSetLoadResponses[setNo - 1] is { } kept)
            yield return data.SaveEquipSet(null, setNo, kept.setName ?? "", !isAvatar, isAvatar);
    }
}
