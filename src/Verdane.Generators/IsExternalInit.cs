namespace System.Runtime.CompilerServices;

/// <summary>Records need this marker, and the framework that generators target lacks it.</summary>
internal static class IsExternalInit;
