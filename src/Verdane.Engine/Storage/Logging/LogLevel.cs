/*
 * Grades log messages from Info, the default value, up to Error.
 */
namespace Verdane.Engine.Storage;

public enum LogLevel
{
    Info,
    Warning,
    Error,
}
