namespace Quorel;

/// <summary>Which package server the library speaks to.</summary>
public enum PkEnv { DEVELOPMENT, PREPRODUCT, VENDORCHECK, TRIAL, PRODUCTION }
