/// <summary>
/// Current version of a bundle on the server, and the checksum with which damaged downloads are detected; 0 if there is no checksum.
/// </summary>
public readonly record struct AssetBundleInfo(uint ver, uint crc);
