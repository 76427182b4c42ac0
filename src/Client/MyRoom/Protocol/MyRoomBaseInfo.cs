/// <summary>What everybody may know about a character's room.</summary>
public sealed class MyRoomBaseInfo
{
    /// <summary>0 for none.</summary>
    public int myroom_type;

    public int housing_level, housing_exp;

    /// <summary>How many things may stand on the floor.</summary>
    public int max_obj_count;

    /// <summary>Whether friends may come in without being named.</summary>
    public bool friend_enter_room_flg;

    /// <summary>How many visitors the owner wants at most; 0 for as many as fit.</summary>
    public int capacity;
}
