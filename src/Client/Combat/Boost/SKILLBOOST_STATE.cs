public enum SKILLBOOST_STATE : byte
{
    NONE,

    /// <summary>Some skills are stronger now.</summary>
    VALID,
    COOL_TIME,
}
