public enum AuthPlatformType
{
    None = 0,
    Android = 1,
    IPhone = 2,
    PC = 5,
}
