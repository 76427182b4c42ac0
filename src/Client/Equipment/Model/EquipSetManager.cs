using System.Collections;
using GELM.IntegrateEquip;
using static EquipListResponsePacket;
using static ServerApiResult;

/// <summary>
/// Controls the separate windows for equipment and for costumes, which are used if the game has no combined window for both. One of them is
/// open while this object exists. Keeps the selected saved set up to date with the equipped items, and updates the character on the map
/// afterwards.
/// </summary>
public sealed class EquipSetManager : Component
{
    static readonly Dictionary<UI_TYPE, Func<EquipSetManager, FrameWindowControllerAbstract>> Screens = [];

    UI_TYPE currentUiType;

    public enum UI_TYPE { EQUIP, AVATAR }

    /// <summary>Items and equipment of the player's own character.</summary>
    public EquipData data { get; private set; } = null!;

    /// <summary>Registers the window for equipment or the one for costumes.</summary>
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
        // Closes at once if the server does not respond, because there is nothing to show.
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

    /// <summary>An equipment set with equipment and costume, stored as the items' unique IDs.</summary>
    public sealed class EquipSet
    {
        /// <summary>Number of the set, starting at 1.</summary>
        public int setNo { get; set; }

        public long[] equipItemList { get; set; } = new long[(int)EquipParts.Max];
        public long[] avatarItemList { get; set; } = new long[(int)AvatarParts.Max];

        public void Set(int setNo, EquipSetLoadResponse reply)
        {
            this.setNo = setNo;
            // Leaves out the mount and the orb, because saved sets do not contain them.
            for (var part = EquipParts.Right; part < EquipParts.Max; part++)
            {
                if (part is not (EquipParts.MOUNT or EquipParts.Jewel))
                    equipItemList[(int)part] = reply.equipItemList[(int)part];
            }
            reply.avatarItemList.CopyTo(avatarItemList, 0);
        }

        /// <summary>Uses the lists of equipped items themselves instead of copies, so that this set contains all later changes.</summary>
        public void Set(EquipListResponsePacket reply)
        {
            equipItemList = reply.inEquipItemList;
            avatarItemList = reply.avatarItemList;
        }
    }

    // The selected saved set always contains the currently equipped items. Its name does not change. The equipment window changes only its
    // equipment, the costume window only its costume.

    /// <summary>Number of the selected set, starting at 1.</summary>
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
    /// Equips the set that comes a number of steps after the current one. After the last set, the first one follows. The callback receives
    /// whether this worked.
    /// </summary>
    public IEnumerator ChangeSet(Action<bool> callback, int moveCount)
    {
        var next = (CurrentSetNo - 1 + moveCount + SetCount) % SetCount + 1;
        var result = GAMEAPIRESULT_FAIL;
        yield return Save();
        yield return PutOn();
        // A set that was never saved cannot be equipped, so an empty set is saved first.
        if (result == GAMEAPIRESULT_FAIL && data.equipSetLoadResponses[next - 1] is { } unused)
        {
            yield return data.SaveEquipSet(null, next, unused.setName ?? "", isEquip: false, isAvatar: false);
            yield return PutOn();
        }
        callback(result == GAMEAPIRESULT_OK);

        IEnumerator PutOn() => data.LoadEquipSet(answer => result = answer, next, !isAvatar, isAvatar);
    }

    // If the set could not be loaded, it is not saved, because its unknown contents would be overwritten.
    IEnumerator Save()
    {
        var setNo = CurrentSetNo;
        if (data.equipSetLoadResponses[setNo - 1] is { } kept)
            yield return data.SaveEquipSet(null, setNo, kept.setName ?? "", !isAvatar, isAvatar);
    }
}
