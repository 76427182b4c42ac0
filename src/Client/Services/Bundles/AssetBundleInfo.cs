/// <summary>Current version of a bundle on the server, and the checksum that reveals damaged downloads; 0 if there is none.</summary>
public readonly record struct AssetBundleInfo(uint ver, uint crc);
