/// <summary>Groups of players who may join a room.</summary>
public enum RecruitStyle
{
    AnyOne,
    Party,
    Beginner,
    Expert,
    Guild,
    Alliance,
    Friend,
    Single,
}
