namespace Quorel;

/// <summary>Makes the credential by which an account knows this device.</summary>
public static class UniqueToken
{
    public static string create() => UrlsafeBase64.encode(Guid.NewGuid().ToByteArray());
}
