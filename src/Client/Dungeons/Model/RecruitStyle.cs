/// <summary>Who may join a room.</summary>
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
