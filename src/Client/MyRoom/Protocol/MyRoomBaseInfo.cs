/// <summary>Public data of a character's home.</summary>
public sealed class MyRoomBaseInfo
{
    /// <summary>Type of the home; 0 for none.</summary>
    public int myroom_type;

    public int housing_level, housing_exp;

    /// <summary>Number of pieces that can stand on the floor.</summary>
    public int max_obj_count;

    /// <summary>Whether all friends may enter, or only those on the list.</summary>
    public bool friend_enter_room_flg;

    /// <summary>Number of visitors that the owner allows at once; 0 for as many as fit.</summary>
    public int capacity;
}
