public static partial class StringTable
{
    public static string
        TakePointsBack = "", OfferedNames = "", OneSkillGoesOn = "", SkillComesAlong = "", NoSkillComesAlong = "", JobAllTheSame = "";
}
