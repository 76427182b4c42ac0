/// <summary>
/// Adds nothing to its base class except that it can be instantiated.
/// </summary>
public sealed class HttpService : HttpServiceAbstract;
