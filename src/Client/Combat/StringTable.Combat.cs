public static partial class StringTable
{
    public static string
        UnderAttack = "", NotEnoughSp = "", RulerComesBack = "", ShelteredFor = "", OutOfBreath = "", BoostIsOver = "", CriticalHit = "", SkillForgotten = "";
}
