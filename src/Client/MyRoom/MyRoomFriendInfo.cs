/// <summary>A friend whose room can be visited.</summary>
public struct MyRoomFriendInfo
{
    public int characterNo, level, job_no, login_channel;
    public string? name;
    public bool login_flg;
}
