public static partial class StringTable
{
    /// <summary>
    /// The texts start empty and are writable, so they can be filled at run time.
    /// </summary>
    public static string
        UnderAttack = "", NotEnoughSp = "", SpDrinkInBag = "", RulerComesBack = "", ShelteredFor = "", OutOfBreath = "", BoostIsOver = "", CriticalHit = "", SkillForgotten = "";
}
