public static partial class StringTable
{
    public static string
        TakePointsBack = "", OfferedNames = "", OneSkillGoesOn = "", JobAllTheSame = "";
}
