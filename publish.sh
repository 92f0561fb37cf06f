#!/usr/bin/env bash
# Publishes the game and the relay as self-contained folders in artifacts/dist. Name runtimes to publish only those.
set -euo pipefail
cd "$(dirname "$0")"

runtimes=("$@")
[ $# -gt 0 ] || runtimes=(linux-x64 win-x64 osx-arm64 osx-x64)

for runtime in "${runtimes[@]}"; do
  folder="artifacts/dist/verdane-$runtime"
  rm -rf "$folder"
  for program in Relay Desktop; do
    dotnet publish "src/Verdane.$program" -c Release -r "$runtime" --self-contained -o "$folder" -nodeReuse:false -p:DebugType=none
  done
  find "$folder" -name "*.pdb" -delete
done
