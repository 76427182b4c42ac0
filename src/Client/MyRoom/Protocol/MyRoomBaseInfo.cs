/// <summary>Public data of a character's house.</summary>
public sealed class MyRoomBaseInfo
{
    /// <summary>ID of the house type; 0 if the character has no house.</summary>
    public int myroom_type;

    public int housing_level, housing_exp;

    /// <summary>Maximum number of pieces of furniture on the floor.</summary>
    public int max_obj_count;

    /// <summary>True if all friends may enter, false if only friends on the owner's list of visitors may.</summary>
    public bool friend_enter_room_flg;

    /// <summary>Maximum number of visitors that the owner allows at once; 0 for as many as the house can hold.</summary>
    public int capacity;
}
