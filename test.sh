#!/usr/bin/env bash
# Installs what is missing (on Debian and its relatives), builds, and runs every test. Arguments go to `dotnet test`.
set -euo pipefail
cd "$(dirname "$0")"

if command -v dpkg-query >/dev/null; then
  missing=()
  for package in xvfb xauth xdotool x11-xkb-utils libgl1 libgl1-mesa-dri libglx-mesa0 libxext6 libxcursor1 libxi6 libxrandr2 libxfixes3 libxss1 libxtst6; do
    [ "$(dpkg-query -W -f '${db:Status-Status}' "$package" 2>/dev/null)" = installed ] || missing+=("$package")
  done
  if [ ${#missing[@]} -gt 0 ]; then
    as_root=()
    if [ "$(id -u)" != 0 ]; then
      command -v sudo >/dev/null || { echo "The tests need these packages, and there is no sudo to install them: ${missing[*]}" >&2; exit 1; }
      as_root=(sudo)
    fi
    "${as_root[@]}" apt-get update -qq
    "${as_root[@]}" env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends "${missing[@]}"
  fi
fi

# An SDK that was unpacked by hand finds no culture data on a bare machine, and needs none.
export DOTNET_SYSTEM_GLOBALIZATION_INVARIANT=1

dotnet build Verdane.slnx -c Release -nodeReuse:false

# One project at a time: some tests talk over real sockets in real time.
display=()
if command -v xvfb-run >/dev/null; then
  # Without -noreset the display resets when its last window closes, and refuses whoever connects just then.
  display=(xvfb-run -a -s "-screen 0 2560x1440x24 -noreset")
fi
${display[@]+"${display[@]}"} dotnet test Verdane.slnx -c Release --no-build -m:1 "$@"
