namespace Verdane.Engine.Net;

/// <summary>Who may make a remote call.</summary>
public enum CallFrom
{
    Anyone,
    Authority,
}
