namespace Quorel;

/// <summary>What an account is told about the device; the game always says unknown.</summary>
public enum OSType { unknown, iOS, Android }
