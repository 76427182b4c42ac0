using static StringTable.TableData;

// How many are in the room. A press tells who they are.
public abstract partial class DungeonControllerSuperClass
{
    Button? memberCountButton;

    /// <summary>The window that lists who is near.</summary>
    public static Action openMembers { get; set; } = () => NotOpenYet.Tell("the list of who is near");

    /// <summary>The room shows how many are in it.</summary>
    protected virtual bool isMemberDisp => false;

    protected void MemberCountUICreate()
    {
        if (!isMemberDisp || countObj is null || memberCountButton.Exists())
            return;
        memberCountButton = Register<Button>("GELM/DungeonController/MemberCount");
        memberCountButton.OnClick.Add(() => openMembers());
        UpdateMemberCountUI();
    }

    protected void MemberCountUIDelete()
    {
        Destroy(memberCountButton?.Object);
        memberCountButton = null;
    }

    void UpdateMemberCountUI()
    {
        if (memberCountButton.Exists())
            memberCountButton.Object.GetBelow<Text>()!.Value =
                StringTable.GetStringTable(ExPvTimerUI2, myRoomDetailInfo.playerInfoS?.Length ?? 0, myRoomDetailInfo.maximum_join);
    }
}
