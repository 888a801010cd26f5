namespace Quorel;

/// <summary>Kinds of devices; each has packages of its own.</summary>
public enum PkPlatform { Android, iOS, Desktop }
