namespace Quorel;

/// <summary>The languages in which a packaged asset may have variants.</summary>
public enum PkLanguage { JA, EN }
