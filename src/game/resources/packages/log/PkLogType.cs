namespace Quorel;

/// <summary>The levels of the package library's log, from the gravest on; exceptions stand apart.</summary>
public enum PkLogType { Error, Assert, Warning, Log, Exception }
